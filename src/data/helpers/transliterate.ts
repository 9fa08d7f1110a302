/** Letters that are not Latin, or not quite, each followed by its Latin spelling. Accented ones follow their plain letter. */
const alphabets = [
  'ßss æae œoe øo łl đd ðd þth ıi ħh ŋn ĸk',
  'аa бb вv гg дd еe жzh зz иi йy кk лl мm нn оo пp рr сs тt уu фf хkh цts чch шsh щshch ъ ыy ь эe юyu яya',
  'әa ғg қk ңn өo ұu үu һh іi єye ґg ђdj ѕdz јj љlj њnj ћc џdz',
  'αa βv γg δd εe ζz ηi θth ιi κk λl μm νn ξx οo πp ρr σs ςs τt υy φf χch ψps ωo',
  'აa ბb გg დd ეe ვv ზz თt იi კk ლl მm ნn ოo პp ჟzh რr სs ტt უu ფp ქk ღgh ყq შsh ჩch ცts ძdz წts ჭch ხkh ჯj ჰh',
  'աa բb գg դd եe զz էe ըe թt ժzh իi լl խkh ծts կk հh ձdz ղgh ճch մm յy նn շsh ոo չch պp ջj ռr սs վv տt րr ցts ւv փp քk օo ֆf ևev',
  'אa בb גg דd הh וv זz חh טt יy כk ךk לl מm םm נn ןn סs עa פp ףp צts ץts קk רr שsh תt',
  'ءa اa بb تt ثth جj حh خkh دd ذdh رr زz سs شsh صs ضd طt ظz عa غgh فf قq كk لl مm نn هh ةa وw يy ىa پp چch ژzh کk گg یy',
];

const latinByLetter = new Map(
  alphabets.flatMap((alphabet) => alphabet.split(' ')).map((entry) => [entry.slice(0, 1), entry.slice(1)]),
);

/** A Korean syllable is one character, made of an initial, a vowel and maybe a final. */
const FIRST_SYLLABLE = '가'.charCodeAt(0);
const SYLLABLES = 11_172;
const initials = 'g kk n d tt r m b pp s ss  j jj ch k t p h'.split(' ');
const vowels = 'a ae ya yae eo e yeo ye o wa wae oe yo u wo we wi yu eu ui i'.split(' ');
const finals = ' k k k n n n t l k m l l l p l m p p t t ng t t k t p t'.split(' ');

function spellSyllable(letter: string): string | undefined {
  const position = letter.charCodeAt(0) - FIRST_SYLLABLE;
  if (position < 0 || position >= SYLLABLES) return undefined;
  const final = position % finals.length;
  const vowel = Math.floor(position / finals.length) % vowels.length;
  const initial = Math.floor(position / finals.length / vowels.length);
  return `${initials[initial]}${vowels[vowel]}${finals[final]}`;
}

function spell(letter: string): string {
  const small = letter.toLowerCase();
  const latin =
    latinByLetter.get(small) ?? latinByLetter.get(small.normalize('NFD').charAt(0)) ?? spellSyllable(letter);
  if (latin === undefined) return letter;
  return letter === small ? latin : latin.charAt(0).toUpperCase() + latin.slice(1);
}

/** Spells a text in plain Latin letters, so that it is found however it is typed. Chinese and Japanese stay as they are. */
export function transliterate(text: string): string {
  return text
    .normalize('NFC')
    .replace(/[^\0-\x7F]/g, spell)
    .normalize('NFD')
    .replace(/\p{Diacritic}/gu, '')
    .normalize('NFC');
}
