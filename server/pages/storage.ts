import multipart from '@fastify/multipart';
import type { FastifyInstance, FastifyReply } from 'fastify';
import type { Data } from '../data/data';
import { getOrigin } from '../originPlaceholder';
import { removeWhere } from '../records';

const MAX_FILE_SIZE = 10 * 1024 * 1024;

/** Stores uploaded files and serves them. */
export async function addFileStorage(server: FastifyInstance, data: Data) {
  await server.register(multipart, { throwFileSizeLimit: false, limits: { fileSize: MAX_FILE_SIZE, files: 1 } });

  server.post('/storage', async (request, reply) => {
    const fields: Record<string, unknown> = {};
    for await (const part of request.parts()) {
      if (part.type === 'field') {
        fields[part.fieldname] = part.value;
        continue;
      }
      const target = data.uploads.find(({ key }) => key === fields.key);
      const content = await part.toBuffer();
      if (!target || target.signature !== fields.signature || target.endDate <= Date.now())
        return reply.code(403).type('application/xml').send(createErrorXml('AccessDenied'));
      if (part.file.truncated)
        return reply
          .code(400)
          .type('application/xml')
          .send(createErrorXml('EntityTooLarge', `<MaxSizeAllowed>${MAX_FILE_SIZE}</MaxSizeAllowed>`));
      const { type, width, height, userRef } = target;
      data.files.set(target.key, { type, width, height, userRef, content });
      removeWhere(data.uploads, (upload) => upload === target);
      return reply.code(204).send();
    }
    return reply.code(400).type('application/xml').send(createErrorXml('InvalidRequest'));
  });

  const sendFile = (reply: FastifyReply, key: string | undefined) => {
    const file = data.files.get(key ?? '');
    if (!file) return reply.callNotFound();
    return (
      reply
        .type(file.type)
        // Scripts in uploaded files must not run with the origin of this server.
        .header('Content-Security-Policy', 'sandbox')
        .header('X-Content-Type-Options', 'nosniff')
        .header('Content-Disposition', /html|xml/i.test(file.type) ? 'attachment' : 'inline')
        .header('Cache-Control', 'private, max-age=86400')
        .send(file.content)
    );
  };
  server.get<{ Params: { '*': string } }>('/files/*', (request, reply) => sendFile(reply, request.params['*']));

  // The website serves resized images at this path. The mock server returns the original ones.
  server.get<{ Querystring: { url?: string } }>('/_next/image', (request, reply) => {
    const [, address = ''] = (request.query.url ?? '').split(`${getOrigin(request)}/files/`);
    return sendFile(reply, address.split('?')[0]);
  });
}

/** The app parses these errors line by line. */
const createErrorXml = (code: string, detail = '') =>
  ['<?xml version="1.0" encoding="UTF-8"?>', '<Error>', `<Code>${code}</Code>`, detail, '</Error>'].join('\n');
