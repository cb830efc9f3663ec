using Tarvik;
using Tarvik.Engine;

// Tarvik [--content FILE] [--touch]: the index of the built content, which is built if it is missing; the mouse counts as
// a finger, to try the touch controls.
string index = Path.Combine(AppContext.BaseDirectory, "content.index");
bool mouseIsFinger = false;
for (int i = 0; i < args.Length; i++)
{
    switch (args[i])
    {
        case "--content" when i + 1 < args.Length:
            index = args[++i];
            break;
        case "--touch":
            mouseIsFinger = true;
            break;
        default:
            Console.Error.WriteLine($"\"{args[i]}\" is not an option. There are: --content FILE, --touch");
            return 2;
    }
}
if (!ContentMaker.Prepare(index)) return 1;
return GameHost.Run(mouseIsFinger, () =>
{
    Assets.Store = ContentStore.Open(ContentStore.DefaultFolder, index);
    GameSetup.Register();
    Scenes.Load(GameSetup.FirstScene);
});
