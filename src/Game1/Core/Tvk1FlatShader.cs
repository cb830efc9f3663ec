using Tarvik.Engine;

namespace Tarvik;

/// <summary>The simple form of the flat flash, for pick-ups and laser emitters: they keep their shared materials.</summary>
public sealed class Tvk1FlatShader : Component
{
    private readonly List<Obj3D> Allobj = [];
    private Material matflat = null!;
    private bool useFlatMaterial;

    private readonly record struct Obj3D(MeshRenderer r, Material[] SharedMaterials, Material[] Flat);

    /// <summary>Paints all parts in one colour; a negative red gives them their own materials back.</summary>
    public void SetFlat(float r, float g, float b)
    {
        if (r >= 0) matflat.Color = new Color(r, g, b);
        if (r >= 0 == useFlatMaterial) return;
        useFlatMaterial = !useFlatMaterial;
        foreach (var part in Allobj) part.r.SharedMaterials = useFlatMaterial ? part.Flat : part.SharedMaterials;
    }

    protected override void Awake()
    {
        matflat = new Material(Tarvik1GameController.GCO.FlatColor_shader);
        var meshes = new List<MeshRenderer>();
        Object.GetComponentsInChildren(meshes);
        foreach (var r in meshes)
        {
            var flat = new Material[r.SharedMaterials.Length];
            Array.Fill(flat, matflat);
            Allobj.Add(new Obj3D(r, r.SharedMaterials, flat));
        }
    }
}
