/*
 * Each step measures how far the object is from the 3D world's camera, switches its renderers on
 * or off by that distance, and then passes MainColor on to its materials. Awake gathers the
 * renderers once, so the later steps rely on that list and on the camera found there. Without a
 * camera neither clipping nor tinting happens.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>Shows its object only near the camera, and tints those of its materials that take a tint.</summary>
public sealed class TagLevelOBJscript : Component
{
    /// <summary>
    /// Compared with a squared length, so colours less than about 0.00001 apart count as the same.
    /// </summary>
    private const float SameColor = 9.9999994e-11f;

    public TagType TheType = TagType.STATIC;
    public float DistanceClipping = 1000;
    public float DebugDistanceValue;
    public int IDspawn = -1;
    public int SpawnGROUND;
    public Color MainColor = Color.White;

    private Color OldColor = Color.White;
    private Renderer[] ChildrenRenderer = [];
    private bool Visible = true;
    private Camera? TheCam;

    public enum TagType
    {
        STATIC = 0,
        DYNAMIC = 1,
        SPAWNPOINT = 2,
        SPAWNARRIVAL = 3,
    }

    protected override void Awake()
    {
        var found = new List<Renderer>();
        Object.GetComponentsInChildren(found, includeInactive: false);
        ChildrenRenderer = [.. found];
        // A false start value gets SetVisible past its early return, so the renderers really are
        // enabled.
        Visible = false;
        SetVisible(true);
        TheCam = World.Find(SceneCameras.World3D)?.GetComponent<Camera>();
    }

    public void SetVisible(bool v)
    {
        if (v == Visible) return;
        foreach (var renderer in ChildrenRenderer) renderer.Enabled = v;
        Visible = v;
    }

    public void SetMainColor()
    {
        if ((MainColor.ToVector() - OldColor.ToVector()).LengthSquared() < SameColor) return;
        OldColor = MainColor;
        bool matched = false;
        foreach (var renderer in ChildrenRenderer)
        {
            if (renderer is not MeshRenderer mesh) continue;
            foreach (var material in mesh.Materials)
            {
                if (material.Shader != Shader.DiffuseColor) continue;
                material.Color = MainColor;
                matched = true;
            }
        }
        // With no material to tint, the wish is dropped: both colours go back to white, and the
        // materials aren't searched again until MainColor is given another colour.
        if (!matched) OldColor = MainColor = Color.White;
    }

    protected override void Step()
    {
        if (TheCam == null) return;
        DebugDistanceValue = Vector3.Distance(Object.Position, TheCam.Object.Position);
        SetVisible(DebugDistanceValue <= DistanceClipping);
        SetMainColor();
    }
}
