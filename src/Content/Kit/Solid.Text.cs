using System.Numerics;

namespace Tarvik.Content.Kit;

/// <summary>Lettering made of strokes, so that signs and markings need neither fonts nor textures.</summary>
public sealed partial class Solid
{
    /// <summary>
    /// Strokes on a grid 2 wide and 4 high, as pairs of digits x, y; a blank lifts the pen. Each entry starts with its letter.
    /// </summary>
    private const string Strokes =
        "A0003142320 0222|B000414231202 12211000|C24040020|D00041423211000|E24040020 0212|F240400 0212|G240400202212|H0004 2024 0222|" +
        "I1014|J24201001|K0004 240220|L040020|M0004122420|N00042024|O0004242000|P0004242202|Q0004242000 1120|R0004242202 1220|" +
        "S240402222000|T0424 1410|U04002024|V041024|W0400122024|X0024 0420|Y041224 1210|Z04240020|" +
        "00004242000|1031410|2042422020020|304242000 0222|4040222 2420|5240402222000|6240400202202|7042410|80004242000 0222|9220204242000|" +
        "-0222|/0024|>041200|+0222 1113|.1011|:1011 1314|!1214 1011";

    private static readonly Dictionary<char, string> Letters = Strokes.Split('|').ToDictionary(s => s[0], s => s[1..]);

    /// <summary>Lettering laid on the face that looks a way, upright.</summary>
    /// <param name="along">Shift from the middle of the face in reading direction, in units.</param>
    /// <param name="up">Shift towards the top of the face.</param>
    public Solid Decal(
        Vector3 direction, Paint paint, string text, float height, float weight, float along = 0, float up = 0, Vector3? upwards = null)
    {
        if (Find(direction) is not { } face) return this;
        var normal = face.Normal;
        var top = upwards ?? Vector3.UnitY;
        top = Vector3.Normalize(top - normal * Vector3.Dot(top, normal));
        var left = Vector3.Cross(top, normal);
        var middle = Vector3.Zero;
        foreach (var corner in face.Points) middle += corner / face.Points.Length;
        middle += top * up - left * along + normal * .012f;
        return Add(Text(paint, text, height, weight).Apply(new Matrix4x4(
            left.X, left.Y, left.Z, 0, top.X, top.Y, top.Z, 0, normal.X, normal.Y, normal.Z, 0, middle.X, middle.Y, middle.Z, 1)));
    }

    /// <summary>Flat lettering in the plane z = 0 that is read by someone who looks towards -z. Capitals and digits.</summary>
    /// <param name="weight">Width of the strokes.</param>
    public static Solid Text(Paint paint, string text, float height, float weight)
    {
        var solid = new Solid();
        var group = new SmoothGroup();
        float cell = height / 4;
        float pen = (text.Length * 3 - 1) * cell / 2;
        foreach (char letter in text)
        {
            if (Letters.TryGetValue(letter, out string? strokes))
            {
                foreach (string line in strokes.Split(' '))
                {
                    for (int i = 0; i + 3 < line.Length; i += 2)
                    {
                        // Whoever looks towards -z has +x on the left.
                        Vector2 At(int k) => new(pen - (line[k] - '0') * cell, (line[k + 1] - '0' - 2) * cell);
                        var (a, b) = (At(i), At(i + 2));
                        var along = Vector2.Normalize(b - a) * weight / 2;
                        var side = new Vector2(-along.Y, along.X);
                        a -= along;
                        b += along;
                        solid.Faces.Add(new Face([new(a - side, 0), new(b - side, 0), new(b + side, 0), new(a + side, 0)], paint, group));
                    }
                }
            }
            pen -= 3 * cell;
        }
        return solid;
    }
}
