test('a file leaves a phone under the name that a browser would send', async () => {
  Object.assign(globalThis, {
    FormData: jest.requireActual('react-native/Libraries/Network/FormData').default,
  });
  const { filePart } = jest.requireActual<typeof import('./filePart')>('./filePart');
  const body = new FormData();
  body.append('name', 'Contract');
  for (const name of ['عقد الإيجار $& 50%.pdf', 'a/"b".pdf']) {
    body.append('images[]', await filePart({ uri: 'file:///a', name, type: 'application/pdf' }));
  }
  const parts = (body as unknown as { getParts: () => { headers: object }[] }).getParts();
  expect(parts.map(({ headers }) => Object.values(headers)[0])).toEqual([
    'form-data; name="name"',
    'form-data; name="images[]"; filename="عقد الإيجار $& 50%.pdf"',
    'form-data; name="images[]"; filename="a_%22b%22.pdf"',
  ]);
});
