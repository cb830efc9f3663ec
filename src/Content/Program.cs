using Tarvik.Content;
using Tarvik.Engine;

// Tarvik.Content [--index FILE] [name...]: builds all content, or what has one of the names in its own.
// Tarvik.Content check-sound [--pictures FOLDER] [name...]: builds the sounds if need be and measures them.
// Tarvik.Content sheet MODEL OUT.png: draws a model from eight sides; see ModelSheet for more.
// Tarvik.Content atlas TEXTURE OUT.png: draws an atlas texture; see PictureTool for more.
if (args.Length > 0 && Tarvik.Content.Pictures.PictureTool.Run(args)) return 0;
string index = "artifacts/content.index";
var only = new List<string>();
for (int i = 0; i < args.Length; i++)
{
    if (args[i] == "--index" && i + 1 < args.Length) index = args[++i];
    else only.Add(args[i]);
}
try
{
    if (Tarvik.Content.Kit.ModelSheet.TryRun(args)) return 0;
    if (args is ["check-sound", ..])
    {
        var sounds = new ContentCatalog();
        new SoundModule().Register(sounds);
        return SoundCheck.Run(args[1..], ContentBuilder.Build(sounds, ContentStore.DefaultFolder, "artifacts/sounds.index", _ => { }));
    }
    var store = ContentBuilder.Build(ContentCatalog.Everything(), ContentStore.DefaultFolder, index, Progress.Show, only.Count == 0 ? null : [.. only]);
    Progress.End();
    Console.WriteLine($"content ready: {store.Entries.Count()} pieces");
    return 0;
}
catch (ContentException e)
{
    Console.Error.WriteLine(e.Message);
    return 1;
}
