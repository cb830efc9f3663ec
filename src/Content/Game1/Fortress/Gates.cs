/*
 * Fixes where along the way the six barriers stand and builds what frames them. Build puts a pair
 * of towers at First and at Second, and one shared bulkhead mesh at each entry of Doors. Foundry
 * and ReactorHall reckon their own stretches from the same numbers, so moving a gate moves the
 * halls beside it too. Each frame is built about its own middle, z = 0, and mirrored with the
 * signs side and end.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.FortressPaints;
using static Tarvik.Content.FortressShapes;
using static Tarvik.Content.Kit.Solid;

namespace Tarvik.Content;

/// <summary>What holds the barriers that the game sets up: pylons for the two that rise, bulkheads for those that part.</summary>
internal static class Gates
{
    public const float First = 1922;
    public const float Second = 3586;

    /// <summary>
    /// These, like First and Second, repeat the third number of the fixtures in Level6, which is in
    /// hundredths: 551058 there is 5510.6 here. Both have to move together, or a barrier stands
    /// outside its frame. The last entry is the iris.
    /// </summary>
    public static readonly float[] Doors = [5510.6f, 7062.8f, 8464.6f, 9387.5f];

    /// <summary>Half the width of a doorway of the shaft; the leaves vanish into the wall behind it.</summary>
    public const float DoorHalf = 86;

    public static void Build(StageSet place)
    {
        place.Place(MakePylons(112, 300), 1, 0, 0, First, 0);
        place.Place(MakePylons(112, 250), 1, 0, 0, Second, 0);
        var bulkhead = MakeBulkhead();
        foreach (float z in Doors) place.Place(bulkhead, 1, 0, 0, z, 0);
    }

    /// <summary>Two towers with a groove between them, in which a wall can rise.</summary>
    private static MeshData MakePylons(float half, float height)
    {
        var s = new Solid();
        var light = new Air();
        foreach (int side in (ReadOnlySpan<int>)[1, -1])
        {
            // The main hulls fill z from 10 to 28 on either side of the middle, which leaves a
            // groove 20 wide for the wall.
            foreach (int end in (ReadOnlySpan<int>)[1, -1])
            {
                float z = end * 19;
                s.Add(
                    Hull(
                        Armour, 2, new(side * half, 0, z - 9), new(side * half, 0, z + 9), new(side * (half + 70), 0, z - 9),
                        new(side * (half + 70), 0, z + 9), new(side * (half - 6), height * .8f, z - 9), new(side * (half - 6), height * .8f, z + 9),
                        new(side * (half + 30), height, z - 6), new(side * (half + 30), height, z + 6), new(side * (half + 70), height * .5f, z - 9),
                        new(side * (half + 70), height * .5f, z + 9)));
                s.Add(
                    Hull(
                        Crimson, 1.4f, new(side * (half + 8), 20, z + end * 8), new(side * (half + 50), 12, z + end * 8),
                        new(side * (half + 4), height * .66f, z + end * 8), new(side * (half + 26), height * .8f, z + end * 8),
                        new(side * (half + 12), 30, z + end * 15), new(side * (half + 42), 26, z + end * 15),
                        new(side * (half + 8), height * .6f, z + end * 15), new(side * (half + 22), height * .7f, z + end * 15)));
                s.Add(
                    Box(Ember, 0, side * (half + 1), height * .36f, z + end * 9.4f, 2, height * .68f, 1),
                    Box(Gold, 0, side * (half + 24), height * .3f, z + end * 15.6f, 26, 2, 1),
                    Box(Eye, 0, side * (half + 22), height * .42f, z + end * 15.8f, 22, 5, 1));
            }
            // This closes the back of the groove. At 22 deep it bites 1 into both towers, and it
            // starts 10 outside half, so the groove stays open that far.
            s.Add(Box(Dark, 0, side * (half + 40), height * .4f, 0, 60, height * .8f, 22));
            // The light falls only on the side with negative z, the one met first, since z grows
            // along the way.
            light.Pool(
                new Vector3(side * (half + 20), height * .42f, -37), -Vector3.UnitZ, 44, new Vector3(1, .12f, .06f), .5f).Pool(new Vector3(side * (half - 4), 1, -30), Vector3.UnitY, 46, EmberLight, .4f);
        }
        return Mesh.ToData((SurfaceKind.Solid, Shaded(Mesh.From(s, 70), 0, 160)), (SurfaceKind.Glow, light.ToMesh()));
    }

    /// <summary>A wall across the shaft with a doorway as high as the shaft itself.</summary>
    private static MeshData MakeBulkhead()
    {
        const float top = 128, deep = 17;
        var s = new Solid();
        var light = new Air();
        foreach (int end in (ReadOnlySpan<int>)[1, -1])
        {
            // The frames sit 21 to either side of the middle and the hooked plates reach 4 back
            // from there, which keeps 17 free each way for the leaves.
            float z = end * (deep + 4);
            foreach (int side in (ReadOnlySpan<int>)[1, -1])
            {
                // Three hooked plates a side close round the doorway.
                for (int i = 0; i < 3; i++)
                {
                    // The plates fill 6 to 44, 46 to 84 and 86 to 124, under the top of 128. Their
                    // points reach 3 into the doorway, to 83, and still clear the half-width of 80
                    // to 82 that the course has at the doors.
                    float y = 6 + i * 40;
                    s.Add(
                        Hull(
                            i == 1 ? Crimson : Armour, 1, new(side * (DoorHalf - 3), y + 16, z - 4), new(side * (DoorHalf + 18), y, z - 4),
                            new(side * (DoorHalf + 18), y + 38, z - 4), new(side * (DoorHalf - 3), y + 16, z + 4),
                            new(side * (DoorHalf + 18), y, z + 4), new(side * (DoorHalf + 18), y + 38, z + 4)));
                }
                s.Add(
                    Box(Armour, .8f, side * (DoorHalf + 11), top / 2, z, 20, top + 8, 7),
                    Box(Amber, 0, side * (DoorHalf + 1), top / 2, z + end * 3.8f, 1.4f, top - 8, .8f));
                light.Pool(new Vector3(side * (DoorHalf - 6), .8f, z + end * 12), Vector3.UnitY, 34, AmberLight, .4f);
            }
            s.Add(
                Box(Armour, 1, 0, top + 3, z, DoorHalf * 2 + 40, 10, 9), Box(Crimson, .8f, 0, top + 3, z + end * 4, 60, 12, 5),
                Box(Eye, 0, 0, top + 2, z + end * 7, 40, 2.6f, .8f), Box(Plate, 0, 0, .3f, z, DoorHalf * 2, .8f, 8));
        }
        return Mesh.ToData((SurfaceKind.Solid, Shaded(Mesh.From(s, 50), 0, 60, .45f)), (SurfaceKind.Glow, light.ToMesh()));
    }
}
