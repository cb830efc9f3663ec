namespace Tarvik.Content.Pictures;

/// <summary>
/// One sprite of an atlas: its rectangle on a texture and its pivot, in pixels from the top left.
/// The painters fill these rectangles and the games cut them out again, both from the same list.
/// </summary>
/// <param name="Table">The game's table that the sprite belongs to.</param>
/// <param name="Entry">Its place in that table.</param>
/// <param name="Texture">Which of the table's textures holds it.</param>
/// <param name="TextureSize">Width and height of that texture in the rectangle's pixels; painted textures may be finer.</param>
/// <param name="Name">The sprite's name, with "+n" for the later ones of a run; empty where no code draws it by name.</param>
public readonly record struct AtlasSprite(
    string Table, int Entry, int Texture, int TextureSize, int Left, int Top, int Width, int Height, int PivotX, int PivotY, string Name)
{
    public const string Source = "atlas.csv";

    /// <summary>The name of the run of sprites that this one belongs to, and its place in it.</summary>
    public string Run => Name.Split('+')[0];

    public int Step => Name.Contains('+') ? int.Parse(Name.Split('+')[1], System.Globalization.CultureInfo.InvariantCulture) : 0;

    private static readonly Dictionary<string, AtlasSprite[]> Tables = Read(Resources.Text(Source));

    public static IReadOnlyCollection<string> TableNames => Tables.Keys;

    /// <summary>All sprites of a table, in the order of their numbers.</summary>
    public static ReadOnlySpan<AtlasSprite> Of(string table) => Tables[table];

    private static Dictionary<string, AtlasSprite[]> Read(string text)
    {
        var tables = new Dictionary<string, List<AtlasSprite>>();
        string[] lines = text.Split('\n', StringSplitOptions.RemoveEmptyEntries);
        foreach (string line in lines.AsSpan(1))
        {
            string[] cell = line.TrimEnd().Split(',');
            int Number(int column) => int.Parse(cell[column], System.Globalization.CultureInfo.InvariantCulture);
            var sprite = new AtlasSprite(
                cell[0], Number(1), Number(2), Number(3), Number(4), Number(5), Number(6), Number(7), Number(8), Number(9), cell[10]);
            if (!tables.TryGetValue(sprite.Table, out var list)) tables[sprite.Table] = list = [];
            if (sprite.Entry != list.Count) throw new InvalidDataException($"{Source}: {sprite.Table} {sprite.Entry} is out of order.");
            list.Add(sprite);
        }
        return tables.ToDictionary(t => t.Key, t => t.Value.ToArray());
    }
}
