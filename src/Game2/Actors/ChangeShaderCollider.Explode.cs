using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

// How actors come apart: their parts, or the pieces that were cut from them beforehand, fly off and a light flashes
// among them. On the ground they are thrown upwards and bounce.
public sealed partial class ChangeShaderCollider
{
    /// <summary>Throws off one part.</summary>
    /// <returns>Where it was, or zero if no part is left.</returns>
    public Vector3 ExplodeMeshFilter(Color tint)
    {
        foreach (var part in ChildrenMeshFilter)
        {
            if (!part.Enabled) continue;
            var place = part.Object.Position;
            ThrowPart(part, tint, ground: false);
            GameController.TheCameraScript.SetCameraChoc3D(place, 2, 2);
            GameController.PlayExtra3D(place, GameController.GCO.SOUND_explo, 1, SeededRandom.Shared.Range(1f, 1.5f));
            Flash(place);
            return place;
        }
        return Vector3.Zero;
    }

    public void ExplodeAllMeshFilter(Color tint) => ThrowAllParts(tint, ground: false);

    /// <summary>The same for actors on the ground.</summary>
    public void ExplodeAllMeshFilterGROUND(Color tint) => ThrowAllParts(tint, ground: true);

    /// <summary>Bursts into the pieces cut beforehand.</summary>
    /// <param name="id">
    /// What <see cref="DebrisMeshGenerator.GenerateDebris(SceneObject?, int, string?)"/> gave; with -1 it only vanishes.
    /// </param>
    public void ExplodeWithDebrisGenerator(SceneObject t, int id, Color tint, float speed) =>
        ThrowPieces(t, id, tint, speed, ground: false);

    public void ExplodeWithDebrisGeneratorGROUND(SceneObject t, int id, Color tint) => ThrowPieces(t, id, tint, 40, ground: true);

    private void ThrowAllParts(Color tint, bool ground)
    {
        bool lit = false;
        foreach (var part in ChildrenMeshFilter)
        {
            if (!part.Enabled) continue;
            if (!lit) Flash(part.Object.Position);
            lit = true;
            ThrowPart(part, tint, ground);
        }
    }

    private static void ThrowPart(MeshRenderer part, Color tint, bool ground)
    {
        var place = part.Object;
        GameController.myStructManager.insert_objet_explode(
            place.Position, place.Rotation, part, part.SharedMaterials[0], Throw(20, ground), Weight(ground), ground, tint);
        part.Enabled = false;
    }

    private void ThrowPieces(SceneObject t, int id, Color tint, float speed, bool ground)
    {
        bool lit = false;
        foreach (var piece in GameController.TheDMG?.GetGeneratedDebris(id) ?? [])
        {
            if (piece.debrisMesh is not { } mesh || mesh.Data.Indices.Length == 0) continue;
            var place = t.TransformPoint(piece.debrisBoundsCenter);
            if (!lit) Flash(place);
            lit = true;
            GameController.myStructManager.insert_objet_explode(
                place, t.Rotation, mesh, piece.originalMeshMaterials[0], Throw(speed, ground), Weight(ground), ground, t.LocalScale, tint);
        }
        SetVisible(false);
    }

    private static Vector3 Throw(float speed, bool ground)
    {
        var way = SeededRandom.Shared.OnSphere() * speed;
        if (ground) way.Y = MathF.Abs(way.Y);
        return way;
    }

    /// <summary>The speed with which it rises before it falls.</summary>
    private static float Weight(bool ground) => ground ? SeededRandom.Shared.Range(100f, 235f) : SeededRandom.Shared.Range(10f, 45f);

    private static void Flash(Vector3 place) => GameController.myStructManager.insert_light(place, 1, 0.3f, 0.06f, 4, 300, 1);
}
