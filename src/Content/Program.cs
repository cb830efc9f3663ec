/*
 * Runs the content tool and returns its exit code: 0 for success, 1 when content cannot be built,
 * 2 for an unknown name; check-sound returns its own result. Help is answered first, then the
 * picture and model tools may take the command, then check-sound. What is left counts as names
 * that limit the build.
 */
using Tarvik.Content;
using Tarvik.Engine;

const string Help = """
    Makes all models, pictures and sounds of both games, and shows them.

      [--index FILE] [NAME...]       builds what has changed, or of that only what has one of the names in its own
      check-sound [--pictures FOLDER] [NAME...]
                                     builds the sounds and measures them
      sheet MODEL OUT.png            a model from eight sides; there is more in ModelSheet.cs: motions, views, several models
      picture TEXTURE OUT.png        a texture as it is
      surfaces OUT.png               every surface layer with its number
      atlas TEXTURE,... OUT.png [SCALE]
                                     textures with transparent parts, over a chequered ground
      pages TEXTURE,... OUT.png [COLUMNS] [WIDTH]
                                     full-screen pictures beside each other
      letters OUT.png [TEXT...]      the typeface
    """;

if (args is ["--help" or "-h" or "help", ..])
{
    Console.WriteLine(Help);
    return 0;
}
string index = "artifacts/content.index";
var only = new List<string>();
for (int i = 0; i < args.Length; i++)
{
    // A last --index without a file after it falls through to the names and is then checked like
    // one.
    if (args[i] == "--index" && i + 1 < args.Length) index = args[++i];
    else only.Add(args[i]);
}
try
{
    // && binds tighter than ||, so only the picture tool is skipped on an empty command line;
    // ModelSheet is asked even then.
    if (args.Length > 0 && Tarvik.Content.Pictures.PictureTool.Run(args) || Tarvik.Content.Kit.ModelSheet.TryRun(args)) return 0;
    if (args is ["check-sound", ..])
    {
        var sounds = new ContentCatalog();
        new SoundModule().Register(sounds);
        // The sounds have an index file of their own, apart from the one the full build uses.
        return SoundCheck.Run(args[1..], ContentBuilder.Build(sounds, ContentStore.DefaultFolder, "artifacts/sounds.index", _ => { }));
    }
    var catalog = ContentCatalog.Everything();
    // Find returns the first name that no item's name contains, ignoring case, or null; so one
    // mistyped name stops the run before anything is built.
    if (only.Find(name => !catalog.Items.Any(item => item.Name.Contains(name, StringComparison.OrdinalIgnoreCase))) is { } unknown)
    {
        Console.Error.WriteLine($"\"{unknown}\" is neither a complete command nor part of any content's name.\n\n{Help}");
        return 2;
    }
    var store = ContentBuilder.Build(catalog, ContentStore.DefaultFolder, index, Progress.Show, only.Count == 0 ? null : [.. only]);
    Progress.End();
    Console.WriteLine($"content ready: {store.Entries.Count()} pieces");
    return 0;
}
catch (ContentException e)
{
    Console.Error.WriteLine(e.Message);
    return 1;
}
catch (Exception e) when (e.GetBaseException() is IOException and not FileNotFoundException or UnauthorizedAccessException or OutOfMemoryException)
{
    // Before or behind the pieces themselves: those that are made stay.
    Console.Error.WriteLine($"The content cannot be built: {e.GetBaseException().Message} Make room on the disk and in memory; the next start goes on from there.");
    return 1;
}
