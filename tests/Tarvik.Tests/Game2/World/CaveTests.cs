/*
 * Lets a pilot fly the robot through a cave and, every few thousandths, sends a grid of rays from
 * the camera to see whether each ends at a wall or in a mouth. The test method brings the level to
 * the cave and chooses the moments; LookAround marks the rays that the mouths and then the drawn
 * meshes close, and fails if one stays open. Middle supplies the centres of the two mouths.
 */
using System.Numerics;
using Tarvik.Driver;
using Tarvik.Engine;

namespace Tarvik.Tests.Game2;

public class CaveTests
{
    private const int Columns = 24, Rows = 14;

    /// <summary>
    /// Whatever the camera sees while the land is hidden is wall, but for the two mouths: elsewhere one would look into nothing.
    /// </summary>
    /// <param name="start">Per cent of the way.</param>
    /// <param name="from">Where it begins, in thousandths.</param>
    /// <param name="to">And where it ends.</param>
    [Theory]
    [InlineData(20, 36, 364, 407)]
    [InlineData(20, 73, 732, 782)]
    [InlineData(30, 77, 779, 808)]
    [InlineData(40, 28, 290, 334)]
    [InlineData(40, 66, 670, 715)]
    public void CavesCloseTheView(int level, int start, int from, int to)
    {
        SeededRandom.Shared = new SeededRandom(1);
        PlayScene.Start(level);
        var pilot = new Game2Pilot();
        PlayScene.Until(() => pilot.SkipTo(start));
        PlayScene.Until(() => GameController.TypePhaseGame == 2 && GameController.TheHeroScript != null);
        // The pilot gets the controls only after its skip is done and the robot exists.
        Devices.Feed = pilot;
        PlayScene.Until(() => GameController.Heros_Progression > from);
        Vector3[] mouths = [Middle(from), Middle(to)];
        int looks = 0;
        // Looks lie at least 4 thousandths apart and happen only while the land is hidden: from
        // 364 the first comes at 366 or later, and after one at 367 the next waits for 371.
        for (int next = from + 2; GameController.Heros_Progression < to - 1;)
        {
            World.Step();
            GameController.Heros_Energy = GameController.Heros_Energy_nb;
            if (GameController.Heros_Progression < next || GameController.TheTerrainScript!.Visible) continue;
            next = GameController.Heros_Progression + 4;
            looks++;
            LookAround(mouths);
        }
        Devices.Feed = null;
        // A land that never hides would leave nothing to check, and the test would pass for no
        // reason.
        Assert.True(looks > 4);
        TestStorage.Forget();
    }

    private static Vector3 Middle(int progression)
    {
        var place = default(MovementPathData);
        GameController.pathManager!.CalculatePathPlaneAtPathPercentage(ref place, progression / 1000f, 0);
        return place.pathPlane.planeCenter;
    }

    private static void LookAround(Vector3[] mouths)
    {
        const float mouthRadius = 340;
        var camera = GameController.TheCamera.GetComponent<Camera>()!;
        var eye = camera.Object.Position;
        var rays = new Vector3[Columns * Rows];
        for (int i = 0; i < rays.Length; i++)
        {
            // One ray through the middle of each cell, row by row: number 25 is column 1, row 1,
            // at 1.5/24 and 1.5/14 of the view.
            rays[i] = Vector3.Normalize(
                camera.ViewportToWorld(new Vector3((i % Columns + .5f) / Columns, (i / Columns + .5f) / Rows, 100)) - eye);
        }
        bool[] isClosed = new bool[rays.Length];
        for (int i = 0; i < rays.Length; i++)
        {
            foreach (var mouth in mouths)
            {
                // Finds the point of the ray nearest to the mouth. For a mouth behind the camera
                // that is the eye itself, so the ray is closed only if the camera is still within
                // the radius.
                float along = Vector3.Dot(mouth - eye, rays[i]);
                isClosed[i] |= Vector3.Distance(mouth, eye + rays[i] * MathF.Max(0, along)) < mouthRadius;
            }
        }
        foreach (var renderer in Graphics.Renderers)
        {
            if (renderer is MeshRenderer { Enabled: true, Object.IsActive: true } thing && thing.Object != GameController.SkySphere)
                Close(thing.Mesh.Data, thing.Object.LocalToWorld);
        }
        foreach (var request in Graphics.Requests)
        {
            if (request.Geometry is Engine.Mesh mesh) Close(mesh.Data, request.Matrix);
        }
        // Gives -1 if no ray is open, which is what the check below wants.
        int open = Array.IndexOf(isClosed, false);
        Assert.True(open < 0, $"At {GameController.Heros_Progression} thousandths one looks out of the cave at {open % Columns}, {open / Columns}; {isClosed.Count(c => !c)} places.");

        void Close(MeshData data, Matrix4x4 place)
        {
            // The ray is taken into the mesh's space, which spares moving each vertex. A matrix
            // that can't be inverted is flat, and its mesh is passed over.
            if (!Matrix4x4.Invert(place, out var toMesh)) return;
            var from = Vector3.Transform(eye, toMesh);
            for (int i = 0; i < rays.Length; i++)
            {
                // Seen from behind a wall isn't drawn.
                if (!isClosed[i])
                    isClosed[i] = Sight.Meets(data, from, Vector3.TransformNormal(rays[i], toMesh), fromBehind: false) < float.MaxValue;
            }
        }
    }
}
