/*
 * Builds the meshes of a trader under full sail, of the same ship as a wreck, and of a ringed
 * moon. Ship and Wreck differ only in what they hand to Build: a bit mask that picks the foils,
 * and a flag that changes cloth, spars, light and tilt. Only the paints are kept between calls, so
 * each call builds its solids anew and closes with SightParts.Finish.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.Game2.Space.SpacePaints;

namespace Tarvik.Content.Game2.Space;

/// <summary>The desert's traders sail on sunlight. Some still do; others hang torn beside the chain.</summary>
internal static class SailFleet
{
    private static readonly Paint Gold = new(0xC08850, .72f, .45f, .02f, Surfaces.HullPanels, 90);
    private static readonly Paint Teal = new(0x2C7C84, .6f, .25f, .02f, Surfaces.HullPanels, 90);
    private static readonly Paint Wood = new(0x7A4A30, .5f, .2f, 0, Surfaces.Armour, 50);
    private static readonly Paint Sand = new(0xC88A52, .3f, .1f, 0, Surfaces.Strata, 160);

    /// <summary>Eight foils open round the mast like a flower, to be seen from above.</summary>
    public static MeshData Ship() => Build(0b11111111, false);

    /// <summary>
    /// Bits 0, 2, 3 and 5 are set, so two gold foils and two teal ones are left; the other four
    /// spars stand bare.
    /// </summary>
    public static MeshData Wreck() => Build(0b00101101, true);

    private static MeshData Build(int foils, bool isTorn)
    {
        var ship = Solid.SymHull(Wood, 4, new(26, 10, -120), new(34, 14, 20), new(12, -34, -100), new(14, -38, 40), new(4, 24, 190), new(22, 34, -150));
        ship.Add(Solid.Box(Cabins, 2, 0, 30, -104, 40, 26, 56), Solid.Box(Brass, 2, 0, 46, -106, 26, 8, 34));
        ship.Add(Solid.Tube(Brass, 5, 6, new(0, 10, 30), new(0, 92, 30)), Solid.Box(Lamp, 0, 0, 98, 30, 12, 12, 12));
        for (int i = 0; i < 8; i++)
        {
            // The half step of 22.5 degrees keeps the spars off the ship's long axis and off its
            // beam.
            float turn = i * 45 + 22.5f, far = i % 2 == 0 ? 330 : 270;
            var spar = Solid.Tube(isTorn ? Dark : Brass, t => 5 - 3 * t, 5, new(0, 84, 0), new(far * .5f, 66, 0), new(far, 96, 0));
            if ((foils >> i & 1) != 0)
            {
                // Tip and width shrink, but the distance of the side corners does not: a gold
                // foil's tip falls from 317 to 196 while its corners stay 218 out, so the torn
                // cloth ends short of them.
                float torn = isTorn ? .62f : 1;
                var cloth = i % 2 == 0 ? Gold : Teal;
                // Two halves with a fold between them catch the light differently.
                foreach (float side in new[] { -1f, 1 })
                {
                    spar.Add(
                        Solid.Hull(
                            isTorn ? cloth.Dim(.55f) : cloth, 0, new(40, 76, 0), new(far * .96f * torn, 94, 0),
                            new(far * .66f, 58, side * far * .30f * torn), new(40, 73, 0), new(far * .96f * torn, 91, 0),
                            new(far * .66f, 55, side * far * .30f * torn)));
                }
            }
            ship.Add(spar.RotY(turn).Move(0, 0, 30));
        }
        // This must follow the loop, so that hull, mast and spars lean as one. It turns the solid
        // itself, hence the unused result.
        if (isTorn) ship.RotZ(34).RotX(-18);
        var air = isTorn ? null : new Air().Disc(new(0, 100, 30), Vector3.UnitY, 70, LampLight, 1.2f, 0, 10).Shaft(new(0, 0, -140), new(0, 0, -300), 30, 6, new(.3f, 1, .9f), 1.6f);
        return SightParts.Finish(50, air, Mesh.From(ship, 0, .2f));
    }

    /// <summary>A dry moon with its rings of sand.</summary>
    public static MeshData Moon()
    {
        // The warp moves points only along their own direction and keeps a tenth of the boulder's
        // unevenness: a point 270 out where the ridges give .5 lands at 235 + 27 - 11 = 251.
        var moon = Skin.Boulder(Sand, 15, new Vector3(270), 3)
            .Warp(p => Vector3.Normalize(p) * (235 + p.Length() * .10f - 22 * SpatialNoise.Ridges(p.X / 150, p.Y / 150, p.Z / 150, 2)));
        var rings = new Solid();
        (float From, float To, int Color)[] bands = [(345, 400, 0xA8683C), (408, 492, 0xE0B078), (500, 520, 0x8A5236), (530, 590, 0xC89058)];
        foreach (var (from, to, color) in bands)
        {
            // The profile comes back to its first point, so each ring is a closed band 2 thick,
            // with an inner wall too.
            rings.Add(
                Solid.Lathe(new Paint(color, .3f, .1f, .05f, Surfaces.Sand, 60), 40, (from, -1), (to, -1), (to, 1), (from, 1), (from, -1)));
        }
        return SightParts.Finish(90, null, moon.ToMesh(), Mesh.From(rings.RotZ(18).RotX(12), 0, 0));
    }
}
