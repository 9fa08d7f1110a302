import { existsSync, readdirSync } from 'node:fs';
import { join } from 'node:path';
import type { Area } from '../api';
import type { CreateData } from '../data/data';

/*
 * Every folder here is an area of the API, and takes part by being here. `calls.ts` exports `calls`, what the area
 * answers; `data.ts` declares what the server keeps for it, and exports `createData`, what it starts with.
 */

const load = <Part>(fileName: string): Part[] =>
  readdirSync(__dirname)
    .map((area) => join(__dirname, area, fileName))
    .filter(existsSync)
    .map((file) => require(file));

export const areas = load<{ calls: Area }>('calls.ts').map(({ calls }) => calls);

export const areaData = load<{ createData: CreateData }>('data.ts').map(({ createData }) => createData);
