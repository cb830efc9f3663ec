/*
 * Compares the heights that the terrain answers with other sources: the triangles that are really
 * drawn, and the fixed floors and tubes that may replace the land. For the drawn land, Open sets
 * up a level without its moving parts, the camera is put over random places, and HeightOfPicture
 * searches the meshes requested for that view. DrawnMesh sorts the triangles of a mesh into a grid
 * once, so that the many questions stay cheap.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik.Tests.Game2;

public class GroundTests
{
    /// <summary>Asks for places all over a level and compares the answers with the triangles that are drawn there.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    [InlineData(5)]
    public void FeetStandOnWhatIsDrawn(int level)
    {
        var terrain = Open(level);
        var paths = GameController.pathManager!;
        var random = new SeededRandom(7);
        // Keyed by the object itself, so a mesh that is drawn again from another place of the
        // camera isn't sorted a second time.
        var drawn = new Dictionary<Geometry, DrawnMesh>(ReferenceEqualityComparer.Instance);
        for (int i = 0; i < 100; i++)
        {
            var place = default(MovementPathData);
            paths.CalculatePathPlaneAtPathPercentage(ref place, random.Next(), 0);
            // Half of the places lie where tiles meet.
            var middle = place.pathPlane.planeCenter;
            // Every other place is moved to the nearest multiple of the tile size: 1.4 sizes
            // become 1, and 1.6 become 2.
            if (i % 2 == 0)
                middle = new Vector3(MathF.Round(middle.X / HeightTile.Size), 0, MathF.Round(middle.Z / HeightTile.Size)) * HeightTile.Size;
            // The camera must be moved before the step, as the step requests the land that is
            // drawn around it.
            GameController.TheCamera.SetPose(middle + new Vector3(0, 2000, -600), Quaternion.Identity);
            World.Step();
            for (int k = 0; k < 100; k++)
            {
                var at = middle + new Vector3(random.Signed(), 0, random.Signed()) * 900;
                // The best of five points counts, the place itself and four beside it, and it may
                // be 2 units off. If nothing is drawn there, the difference stays infinite and the
                // test fails.
                float answer = terrain.GetBaseY(at), off = float.MaxValue;
                // At the rim of a column a step aside decides.
                foreach (var aside in (ReadOnlySpan<Vector2>)[Vector2.Zero, new(1.5f, 0), new(-1.5f, 0), new(0, 1.5f), new(0, -1.5f)])
                    off = MathF.Min(off, MathF.Abs(HeightOfPicture(drawn, at + new Vector3(aside.X, 0, aside.Y)) - answer));
                Assert.True(off <= 2, $"At {at} one stands {off:0.0} units off the ground.");
            }
        }
    }

    [Fact]
    public void RoofsCavesAndTubesTakeTheLandsPlace()
    {
        PlayScene.Start(50);
        var terrain = GameController.TheTerrainScript!;
        terrain.SetFakeY(false, 0, 0, 0, 0, 0);
        var inside = new Vector3(4222, 0, 29585);
        // The plain height of the land, read while nothing replaces it, to compare with later.
        float land = terrain.GetBaseY(inside);
        terrain.SetFakeY(true, 315, 3902, 220, 29135, 350);
        Assert.Equal(315, terrain.GetBaseY(inside));
        // The floor begins 50 units before the given 3902 and 29135: 3852 still belongs to it,
        // 3851.9 doesn't. For flyers it holds everywhere, even at 90000.
        Assert.Equal(315, terrain.GetBaseY(new Vector3(3852, 0, 29085)));
        Assert.NotEqual(315, terrain.GetBaseY(new Vector3(3851.9f, 0, 29085)));
        Assert.Equal(315, terrain.GetBaseYFlying(new Vector3(90000, 0, 0)));
        // Switched off, the 200 is ignored as long as the land is visible, and becomes the ground
        // once it is hidden.
        terrain.SetFakeY(false, 200, 0, 0, 0, 0);
        Assert.Equal(land, terrain.GetBaseY(inside));
        terrain.Visible = false;
        Assert.Equal(200, terrain.GetBaseY(inside));

        var place = default(MovementPathData);
        GameController.pathManager!.CalculatePathPlaneAtPathPercentage(ref place, .7f, 0);
        ref readonly var plane = ref place.pathPlane;
        // The robot is there already.
        GameController.TheHeroScript!.pathData = place;
        terrain.ActiveTubeMode(true, 245, 550);
        // The tube's floor follows a circle of radius 245: in the middle one stands 245 below the
        // centre, and 245 to the side one is level with it, turned fully, with a LastTubeRotate of
        // 1.
        Assert.Equal(plane.planeCenter.Y - 245, terrain.GetBaseY(plane.planeCenter), .1f);
        Assert.Equal(
            plane.planeCenter.Y,
            terrain.GetBaseY(plane.planeCenter + Vector3.Transform(new Vector3(245, 0, 0), plane.localToWorldRotation)), .5f);
        Assert.Equal(1, terrain.LastTubeRotate, .01f);
        terrain.Visible = true;
        // Even a place that is no number, or lies at infinity, must get a finite height.
        Assert.True(float.IsFinite(terrain.GetBaseY(new Vector3(float.NaN, 0, float.PositiveInfinity))));
    }

    private static TerrainScript Open(int level)
    {
        PlayScene.Open();
        // Level 3 is 30 here. Level and path are set before the terrain is made from its template.
        GameController.J_Level = level * 10;
        GameController.pathManager = new LevelPathManager(Assets.Bytes($"pathLevel{level}"), 1);
        // Nobody else moves the camera.
        GameController.GCO.Enabled = GameController.TheCameraScript.Enabled = false;
        return Templates.Instantiate($"LV{level}Geometry")!.GetComponent<TerrainScript>()!;
    }

    private static float HeightOfPicture(Dictionary<Geometry, DrawnMesh> known, Vector3 at)
    {
        float highest = float.NegativeInfinity;
        foreach (var request in Graphics.Requests)
        {
            if (request.Material.Shader != Shader.Land) continue;
            // Only the shift of the matrix is taken off, so this holds for land that is neither
            // turned nor scaled.
            var local = at - request.Matrix.Translation;
            // Tiles whose middle is farther away than this can't answer for the place, and their
            // meshes needn't be sorted.
            if (MathF.Abs(local.X) > 1540 || MathF.Abs(local.Z) > 1540) continue;
            if (!known.TryGetValue(request.Geometry, out var mesh))
                known[request.Geometry] = mesh = new DrawnMesh(((Engine.Mesh)request.Geometry).Data);
            highest = MathF.Max(highest, mesh.HeightAt(local.X, local.Z));
        }
        return highest;
    }

    /// <summary>Triangles by place, so that many heights can be asked for.</summary>
    private sealed class DrawnMesh
    {
        private const int Side = 64;
        /// <summary>
        /// 64 cells over 3200 units make 50 units each.
        /// </summary>
        private const float Cell = 3200f / Side;

        private readonly List<(Vector3 A, Vector3 B, Vector3 C)>?[] cells = new List<(Vector3, Vector3, Vector3)>?[Side * Side];

        public DrawnMesh(MeshData data)
        {
            for (int i = 0; i < data.Indices.Length; i += 3)
            {
                Vector3 a = data.Vertices[data.Indices[i]].Position, b = data.Vertices[data.Indices[i + 1]].Position,
                    c = data.Vertices[data.Indices[i + 2]].Position;
                // A triangle goes into each cell that its bounding box touches, so HeightAt has to
                // search just one cell.
                for (int x = Column(MathF.Min(a.X, MathF.Min(b.X, c.X))); x <= Column(MathF.Max(a.X, MathF.Max(b.X, c.X))); x++)
                {
                    for (int z = Column(MathF.Min(a.Z, MathF.Min(b.Z, c.Z))); z <= Column(MathF.Max(a.Z, MathF.Max(b.Z, c.Z))); z++)
                        (cells[z * Side + x] ??= []).Add((a, b, c));
                }
            }
        }

        public float HeightAt(float x, float z)
        {
            float highest = float.NegativeInfinity;
            foreach (var (a, b, c) in cells[Column(z) * Side + Column(x)] ?? [])
            {
                // Twice the area as seen from above. A wall that stands upright has next to none;
                // it gives no height and would spoil the division.
                float area = (b.X - a.X) * (c.Z - a.Z) - (c.X - a.X) * (b.Z - a.Z);
                if (MathF.Abs(area) < .01f) continue;
                // The shares of b and c in the place. With a at (0, 0), b at (4, 0), c at (0, 4)
                // and the place (1, 2), the area is 16, u is .25 and v is .5; heights of 0, 8 and
                // 4 then give 4.
                float u = ((x - a.X) * (c.Z - a.Z) - (c.X - a.X) * (z - a.Z)) / area,
                    v = ((b.X - a.X) * (z - a.Z) - (x - a.X) * (b.Z - a.Z)) / area;
                // The small margin keeps a place on the edge between two triangles from falling
                // through both. Where several lie above each other, the highest counts.
                if (u >= -1e-4f && v >= -1e-4f && u + v <= 1.0001f) highest = MathF.Max(highest, a.Y + u * (b.Y - a.Y) + v * (c.Y - a.Y));
            }
            return highest;
        }

        /// <summary>
        /// Serves X and Z alike: -1600 is cell 0 and 75 is cell 33, while 1600 would be 64 and is
        /// held at 63.
        /// </summary>
        private static int Column(float at) => Math.Clamp((int)((at + 1600) / Cell), 0, Side - 1);
    }
}
