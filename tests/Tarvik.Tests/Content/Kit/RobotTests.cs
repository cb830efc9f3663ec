/*
 * Checks the built robot models and their animation strip against what the game relies on. Both
 * tests read from one store that is built when first needed. The first looks at the rest pose of
 * each model, with StudioFigure placing the nodes. The second loads the strip into the game's
 * static animation list and blends its keys itself, to see where parts of the body point at chosen
 * frames.
 */
using System.Numerics;
using Tarvik.Content;
using Tarvik.Content.Kit;
using Tarvik.Engine;

namespace Tarvik.Tests.Kit;

public class RobotTests
{
    private static readonly string[] AnimatedParts = ["BASSIN", "TORSE", "TETE", "MAIND", "MAING", "BRASD", "BRASG", "PIEDD", "PIEDG"];

    /// <summary>
    /// The filter has to let Heros_ani through as well as the models, since the second test reads
    /// it from here.
    /// </summary>
    private static readonly Lazy<ContentStore> Store = new(static () => BuiltContent.Of("heros"));

    [Theory]
    [InlineData("heros1prefab")]
    [InlineData("heros2prefab")]
    [InlineData("heros3prefab")]
    public void ARobotFliesUnturnedWithItsGunAhead(string name)
    {
        var model = ContentFile.ReadModel(Store.Value.Read(ContentKind.Model, name));
        // Single also fails if a part is missing or if two nodes share its name.
        foreach (string part in AnimatedParts) Assert.Equal(Quaternion.Identity, model.Nodes.Single(n => n.Name == part).Rotation);
        var pelvis = model.Nodes.Single(n => n.Name == "BASSIN");
        Assert.Equal((0, Vector3.Zero), (pelvis.Parent, pelvis.Position));

        // The muzzle flash is drawn at (0, -6, 1.2) of the gun hand.
        int hand = Array.FindIndex(model.Nodes, n => n.Name == "MAIND");
        var place = new StudioFigure(model).Places()[hand];
        // TransformNormal leaves out the translation, so this is a pure direction: -y of the hand
        // has to come out as +z.
        var ahead = Vector3.TransformNormal(-Vector3.UnitY, place);
        Assert.True(Vector3.Distance(ahead, Vector3.UnitZ) < .001f, $"the gun points to {ahead}");
        Assert.True(place.Translation.X > 2, "the gun hand is the right one");
        // The gun points along -y, so its lowest vertex is at the muzzle.
        var muzzle = model.Nodes[hand].Mesh!.Vertices.MinBy(v => v.Position.Y).Position;
        Assert.True(Vector3.Distance(muzzle, new(0, -6, 1.2f)) < .6f, $"the muzzle is at {muzzle}");
    }

    [Fact]
    public void TheGamePlaysTheMotionsAsTheyWereMeant()
    {
        // Fills the static GV.Liste_Struct_Anime, so it has to come before the next line reads it.
        Tvk1Anime.installe_anime(Store.Value.Read(ContentKind.Bytes, "Heros_ani"), 0);
        var strip = GV.Liste_Struct_Anime[0]!;
        foreach (var track in strip.Data_Anime)
        {
            for (int frame = 0; frame < strip.Nb_Frame; frame++)
            {
                int key = Array.FindIndex(track.tcb_rot_key_buffer, k => k.numero_key_suivante > frame);
                // FindIndex gives -1 if no key reaches beyond the frame. The last index is ruled
                // out too, because blending needs a key after the one found.
                Assert.InRange(key, 0, track.tcb_rot_key_buffer.Length - 2);
            }
        }
        Vector3 Turned(string part, Vector3 direction, float key)
        {
            var keys = strip.Data_Anime.Single(t => t.Name == part).tcb_rot_key_buffer;
            int at = Array.FindIndex(keys, k => k.numero_key_suivante > key);
            // The share of the way to the next key: one that runs from 10 to 20 gives 0.5 at 15.
            float t = (key - keys[at].numero_key) / (keys[at].numero_key_suivante - keys[at].numero_key);
            return Vector3.Transform(direction, Maths.Blend(keys[at].q, keys[at + 1].q, t));
        }
        // A roll to the right takes the right side down first, then stands on its head, and ends level.
        Assert.True(Turned("BASSIN", Vector3.UnitX, 261).Y < -.5f);
        // Looks at frames 255 to 284. Below -0.9, the body is within about 26 degrees of upside
        // down.
        Assert.Contains(Enumerable.Range(255, 30), k => Turned("BASSIN", Vector3.UnitY, k).Y < -.9f);
        Assert.True(Turned("BASSIN", Vector3.UnitY, 290).Y > .999f);
        Assert.True(Turned("BASSIN", Vector3.UnitX, 311).Y > .5f);

        // The blow of the shot lifts the muzzle, which points along -y of its hand.
        Assert.True(Turned("MAIND", -Vector3.UnitY, 356.5f).Z > .2f);

        // Flight comes back to where it began.
        foreach (string part in AnimatedParts)
            Assert.True(Vector3.Distance(Turned(part, Vector3.One, 100), Turned(part, Vector3.One, 199.99f)) < .01f);
    }
}
