/*
 * Models clay dwellings in two grades of detail. Build groups three houses from Large with a low
 * block and a flagpole, and passes the whole to Pieces.Finish for shading; Plain returns a bare
 * solid of few faces for other builders to place.
 */
using Tarvik.Content.Kit;
using Tarvik.Engine;

namespace Tarvik.Content.Game2.Desert;

/// <summary>Beehives of clay that people live in.</summary>
public static class DomeHouse
{
    public static ModelData Build()
    {
        // The smaller houses are turned before they are moved, so each spins about its own axis
        // and its door looks another way.
        var houses = Large(62, 128).Add(Large(40, 84).RotY(40).Move(84, -4, 22), Large(34, 66).RotY(-60).Move(-70, -3, 36));
        houses.Add(Solid.Crate(DesertPaints.Plaster, -30, -20, 48, 96, 26, 56));
        // The pole starts at y = 122, inside the dome that ends near 130.6, so no gap shows at its
        // foot.
        houses.Add(Cloth.Pennant(54, 16).Move(0, 172, 0), Solid.Tube(DesertPaints.Timber, 1.4f, 4, new(0, 122, 0), new(0, 182, 0)));
        return Pieces.Finish("Dome02", 40, houses);
    }

    /// <summary>For towns seen from afar.</summary>
    internal static Solid Plain(float radius, float height, bool hasDome) => hasDome
        ? Solid.Lathe(DesertPaints.Plaster, 7, (radius, 0), (radius, height * .55f), (radius * .72f, height * .84f), (0, height))
        : Solid.Crate(DesertPaints.Plaster, -radius * .8f, 0, -radius * .7f, radius * .8f, height * .8f, radius * .7f)
        .Add(Solid.Crate(DesertPaints.Opening, -4, height * .35f, -radius * .7f - 1, 4, height * .6f, 0));

    private static Solid Large(float radius, float height)
    {
        var house = Solid.Lathe(
            DesertPaints.Plaster, 12, (radius * 1.08f, -24), (radius, 0), (radius * .98f, height * .34f), (radius * .86f, height * .60f),
            (radius * .60f, height * .82f), (radius * .26f, height * .96f), (radius * .10f, height), (0, height * 1.02f));
        // Beams stick out, to climb on when the plaster has to be mended.
        for (int i = 0; i < 12; i++)
        {
            // The radii follow the wall's profile at these heights. With radius 62 and height 128,
            // even beams sit at y = 58.9 and run from 9 units outside radius 57.7 to 4 units
            // inside it.
            float y = height * (i % 2 == 0 ? .46f : .70f), at = radius * (i % 2 == 0 ? .93f : .76f);
            house.Add(Solid.Crate(DesertPaints.Timber, -1.6f, y, -at - 9, 1.6f, y + 3, -at + 4).RotY(i * 30 + 15));
        }
        house.Add(Solid.Crate(DesertPaints.Plaster, -radius * .30f, -20, -radius * 1.16f, radius * .30f, height * .36f, -radius * .5f));
        // The doorway is a dark box, not a hole. It stands .02 of the radius in front of the
        // porch, or the plaster would cover it.
        house.Add(Solid.Crate(DesertPaints.Opening, -radius * .17f, -20, -radius * 1.18f, radius * .17f, height * .26f, -radius));
        return house;
    }
}
