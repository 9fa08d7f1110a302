/** The users of the sample data. The first four have different roles, for trying out the app. */
export const people = {
  anna: ['Anna', 'Keller', 'I look after Harbor Pier. Ask me anything.'],
  ben: ['Ben', 'Carter', 'Product designer, often between Hamburg and London.'],
  clara: ['Clara', 'Nowak', ''],
  daniel: ['Daniel', 'Okafor', 'Founder of Brightside.'],
  elif: ['Elif', 'Yılmaz', 'Architect. Models, plans and too much tea.'],
  felix: ['Felix', 'Braun', 'Builds sensors for greenhouses.'],
  grace: ['Grace', 'Hill', 'Copywriter.'],
  hugo: ['Hugo', 'Martin', 'Photographer, mostly food.'],
  ines: ['Ines', 'Costa', 'Translates novels.'],
  jonas: ['Jonas', 'Berg', 'Front-end developer at Brightside.'],
  kateryna: ['Kateryna', 'Bondar', 'Data analyst at Brightside.'],
  liam: ['Liam', 'O’Connor', 'Podcasts on the sea.'],
  mei: ['Mei', 'Chen', 'Legal advice for small companies.'],
  oskar: ['Oskar', 'Lind', 'Looking for a place with a view.'],
  seoyeon: ['서연', '김', '도자기를 만듭니다.'],
} as const;

export type Person = keyof typeof people;

export const getUserRef = (person: Person) => `user-${person}`;
