using Tarvik.Engine;

namespace Tarvik;

/// <summary>
/// Sits on the root of a figure: paints it in one flat colour for a moment, sets its brightness, and shows or hides
/// its parts and its jets.
/// </summary>
public sealed class Tvk1FlatColorShader : Component
{
    private readonly List<Obj3D> Allobj = [];
    private readonly List<ParticleSystem> Allengine = [];
    private Material matflat = null!;
    private Material matflatadd = null!;
    private bool useFlatMaterial;
    private bool useFlatAddMaterial;
    private bool visible = true;
    private Color own = Color.White;
    private Color shade = Color.White;

    /// <summary>One mesh of the model.</summary>
    /// <param name="Materials">Its own.</param>
    /// <param name="Flat">As many places again, for the flat materials.</param>
    private sealed record Obj3D(string Name, MeshRenderer r, Material[] Materials, Material[] Flat)
    {
        public bool LocalVisibility { get; set; } = true;
    }

    /// <summary>Paints all parts in one opaque colour; a negative red gives them their own materials back.</summary>
    public void SetFlat(float r, float g, float b) => Paint(r, g, b, matflat, ref useFlatMaterial, ref useFlatAddMaterial);

    /// <summary>The same, with the colour added to what is behind the model.</summary>
    public void SetFlatAdd(float r, float g, float b) => Paint(r, g, b, matflatadd, ref useFlatAddMaterial, ref useFlatMaterial);

    /// <summary>Tints the parts' own materials a little: for figures so large that flat colours would flash the whole picture.</summary>
    public void SetShade(Color c)
    {
        if (c == shade) return;
        shade = c;
        foreach (var part in Allobj)
        {
            foreach (var material in part.Materials) material.Color = own * c;
        }
    }

    public void SetColor(Color c)
    {
        own = c;
        c *= shade;
        foreach (var part in Allobj)
        {
            foreach (var material in part.Materials) material.Color = c;
            if (!useFlatMaterial) part.r.Materials = part.Materials;
        }
    }

    public void SetIntensite(float l) => SetColor(new Color(l, l, l));

    public void SetLocalVisibility(string name, bool v)
    {
        foreach (var part in Allobj)
        {
            if (!mdl_same_name(part.Name, name)) continue;
            part.LocalVisibility = v;
            part.r.Enabled = v && visible;
        }
    }

    public bool GetLocalVisibility(string name)
    {
        foreach (var part in Allobj)
        {
            if (mdl_same_name(part.Name, name)) return part.LocalVisibility;
        }
        return false;
    }

    public void SetGlobalVisibility(bool v)
    {
        if (v == visible) return;
        visible = v;
        foreach (var part in Allobj) part.r.Enabled = part.LocalVisibility && visible;
        SetEngine(visible);
    }

    /// <summary>Puts the jets out, then lets them start anew or not.</summary>
    public void SetEngine(bool enable)
    {
        foreach (var jet in Allengine)
        {
            jet.Clear();
            jet.Emitting = enable;
        }
    }

    public static bool mdl_same_name(string n1, string n2) => string.Equals(n1, n2, StringComparison.OrdinalIgnoreCase);

    protected override void Awake()
    {
        var meshes = new List<MeshRenderer>();
        Object.GetComponentsInChildren(meshes);
        foreach (var r in meshes) Allobj.Add(new Obj3D(r.Object.Name, r, r.Materials, new Material[r.Materials.Length]));
        Object.GetComponentsInChildren(Allengine);
        matflat = new Material(Tarvik1GameController.GCO.FlatColor_shader);
        matflatadd = new Material(Tarvik1GameController.GCO.FlatColorAdd_shader);
    }

    private void Paint(float r, float g, float b, Material flat, ref bool isOn, ref bool isOtherOn)
    {
        if (r < 0)
        {
            if (!useFlatMaterial && !useFlatAddMaterial) return;
            useFlatMaterial = false;
            useFlatAddMaterial = false;
            foreach (var part in Allobj) part.r.Materials = part.Materials;
            return;
        }
        if (!isOn)
        {
            isOn = true;
            isOtherOn = false;
            foreach (var part in Allobj)
            {
                Array.Fill(part.Flat, flat);
                part.r.Materials = part.Flat;
            }
        }
        flat.Color = new Color(r, g, b);
    }
}
