/*
 * Switches an actor's materials, visibility and colliders through tables that the constructor
 * fills once. The constructor gives each renderer a role and lists each different body material in
 * OriginalMaterial, with a private copy at the same index in NewMaterialForChange;
 * RemapIndexMaterial ties the body's material places to those entries. SetShader and
 * SetShaderBossImpact alter the copies when a replacement is wanted, and Assign then puts one set
 * or the other on the body. Visibility calls pick renderers by role, while collider calls go
 * through Switch, which filters by layer. CurrentType and ColType hold the last state, so that a
 * repeated request can be skipped. PreCalculBossImpactMaterial has to run before the first boss
 * impact.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>
/// What an actor does to its own looks and colliders: flashes when it is hit, shows and hides its parts, switches its
/// colliders, bursts. It is built once, over the actor's object, and kept when the actor goes back to its pool.
/// </summary>
public sealed partial class ChangeShaderCollider
{
    /// <summary>
    /// Shader2Type walks the values from DIFFUSECOLOR up to, but not including, ORIGINAL. A new
    /// shader therefore needs a value below ORIGINAL, without gaps, and its own case in
    /// Type2Shader.
    /// </summary>
    public enum ShaderType
    {
        DIFFUSECOLOR = 0,
        DIFFUSECOLORADD = 1,
        FLATCOLOR = 2,
        FLATCOLORADD = 3,
        LITEDBUMPED = 4,
        LITEDBUMPEDSPECULAR = 5,
        LITEDDIFFUSE = 6,
        LITEDDIFFUSECOLOR = 7,
        LITEDDIFFUSECOLORBLEND = 8,
        LITEDBUMPEDSPECULARREFLECT = 9,
        BOSSBSRIMPACT = 10,
        BOSSBSIMPACT = 11,
        BOSSLDIMPACT = 12,
        LITEDDIFFUSEREFLECT = 13,
        LITEDDIFFUSEREFLECTCOLOR = 14,
        LITEDDIFFUSEGLOW = 15,
        LITEDDIFFUSESPECULAR = 16,

        /// <summary>The actor's own materials.</summary>
        ORIGINAL = 17,
        UNKNOWN = 18,
    }

    public enum ColliderType
    {
        NORMAL = 0,
        NONE = 1,

        /// <summary>The next switch applies in any case.</summary>
        UNKNOWN = 2,
    }

    // What a renderer is to its actor; the names of materials say it.
    private const ushort Engine = 0;
    /// <summary>
    /// The role that takes part in material swaps, and the one RoleOf falls back on when nothing
    /// else fits.
    /// </summary>
    private const ushort Body = 1;
    private const ushort Trail = 2;
    private const ushort ExploEngine = 3;
    private const ushort Line = 4;

    private readonly SceneObject go;
    private readonly string goID;
    private readonly Renderer[] ChildrenRenderer;
    /// <summary>
    /// Runs parallel to ChildrenRenderer: entry i is the role of renderer i.
    /// </summary>
    private readonly ushort[] ChildrenRendererFlag;
    private readonly MeshRenderer[] ChildrenMeshFilter;
    private readonly Collider[] ChildrenCollider;

    /// <summary>The different materials of the body, whatever the number of its parts.</summary>
    private readonly Material[] OriginalMaterial;
    /// <summary>
    /// Indexed like OriginalMaterial. Until PreCalculBossImpactMaterial fills it, its entries are
    /// 0, which is DIFFUSECOLOR.
    /// </summary>
    private readonly ShaderType[] ImpactBossType;

    /// <summary>This actor's copies of them: what flashes is never shared.</summary>
    private readonly Material[] NewMaterialForChange;
    /// <summary>
    /// The type last given to each copy, so that Change can leave the shader alone when it is
    /// already right.
    /// </summary>
    private readonly ShaderType[] NewMaterialType;

    /// <summary>Which of the materials each place of the body's renderers shows.</summary>
    private readonly int[] RemapIndexMaterial;
    /// <summary>
    /// One array for each renderer, as long as its material list, filled anew by Assign instead of
    /// allocating at each flash.
    /// </summary>
    private readonly Material[][] ClonedMaterials;
    /// <summary>
    /// Counts the different body materials. The arrays are sized for the worst case and hold null
    /// materials from this index on, so loops over them must stop here.
    /// </summary>
    private int NbMaterial;
    private bool TegraMode;
    /// <summary>
    /// Set while the materials are gathered, when a replacement was made with
    /// GameController.TegraMode on; it lets UpdateTegraMode through once although the mode has not
    /// changed.
    /// </summary>
    private bool Tegra2Mode;

    /// <param name="id">Names the actor in messages.</param>
    /// <param name="ForNonTegra">The shader that takes the place of heavy ones on weak machines.</param>
    public ChangeShaderCollider(SceneObject g, string id, int objectID = 0, ShaderType ForNonTegra = ShaderType.ORIGINAL, bool d = false)
    {
        go = g;
        goID = id;
        TegraMode = GameController.TegraMode;
        // The three lists are taken once, here; parts added to the object later are not reached by
        // any switch.
        ChildrenRenderer = AllOf<Renderer>(g);
        ChildrenMeshFilter = AllOf<MeshRenderer>(g);
        ChildrenCollider = AllOf<Collider>(g);
        ChildrenRendererFlag = Array.ConvertAll(ChildrenRenderer, RoleOf);
        ClonedMaterials = Array.ConvertAll(ChildrenRenderer, static r => new Material[r.SharedMaterials.Length]);

        // An upper bound: places of all renderers are counted, though only those of the body are
        // filled in below.
        int places = 0;
        foreach (var renderer in ChildrenRenderer) places += renderer.SharedMaterials.Length;
        OriginalMaterial = new Material[places];
        ImpactBossType = new ShaderType[places];
        NewMaterialForChange = new Material[places];
        NewMaterialType = new ShaderType[places];
        RemapIndexMaterial = new int[places];
        var known = new List<Material>();
        int index = 0;
        for (int i = 0; i < ChildrenRenderer.Length; i++)
        {
            if (ChildrenRendererFlag[i] == Body)
            {
                foreach (var material in ChildrenRenderer[i].SharedMaterials)
                {
                    // An index in known is also the index in OriginalMaterial, because AddMaterial
                    // runs once for each material added to known. Two body parts with materials A,
                    // B and A give 0, 1, 0 here, and NbMaterial ends at 2.
                    RemapIndexMaterial[index] = known.IndexOf(material);
                    if (RemapIndexMaterial[index] < 0)
                    {
                        RemapIndexMaterial[index] = known.Count;
                        known.Add(material);
                        AddMaterial(material, ForNonTegra);
                    }
                    index++;
                }
            }
            // Every renderer starts switched on, whatever its role, engine flames included.
            ChildrenRenderer[i].Enabled = true;
        }
        // Puts the replaced materials on the body; until Assign runs, the renderers still show the
        // ones they came with.
        if (Tegra2Mode) UpdateTegraMode(GameController.TegraMode);
    }

    public ShaderType CurrentType { get; private set; } = ShaderType.ORIGINAL;

    public ColliderType ColType { get; private set; } = ColliderType.UNKNOWN;

    public override string ToString() => goID;

    // ---------- shaders ----------

    /// <param name="force">Also when that shader is on already: its colour changes.</param>
    public void SetShader(ShaderType type, Color c, bool force)
    {
        // Without force the colour is not looked at: asking for the same type in another colour
        // changes nothing.
        if (type == CurrentType && !force) return;
        if (type == ShaderType.ORIGINAL) AssignOriginal();
        else AssignReplacement(type, c);
        CurrentType = type;
    }

    /// <summary>Says once which impact glow each material takes.</summary>
    /// <param name="type1">For what is shiny and mirrors.</param>
    /// <param name="type2">For what is shiny.</param>
    /// <param name="type3">For everything else.</param>
    public void PreCalculBossImpactMaterial(ShaderType type1, ShaderType type2, ShaderType type3)
    {
        // Reads OriginalMaterial, so a material that was replaced by a simpler one is judged by
        // the simpler shader.
        for (int i = 0; i < NbMaterial; i++)
        {
            ImpactBossType[i] = Shader2Type(OriginalMaterial[i].Shader) switch
            {
                ShaderType.LITEDBUMPEDSPECULAR => type2,
                ShaderType.LITEDBUMPEDSPECULARREFLECT => type1,
                _ => type3,
            };
        }
    }

    /// <summary>A glow around the place that was hit; any <see cref="SetShader"/> ends it.</summary>
    public void SetShaderBossImpact(Color c, Vector3 impact, float attenuation)
    {
        AssignReplacementBossImpact(c, impact, attenuation);
        // UNKNOWN differs from ORIGINAL and from every flash type, so the next SetShader to one of
        // those is not taken for a repeat.
        CurrentType = ShaderType.UNKNOWN;
    }

    /// <summary>
    /// Like the two methods below, it leaves CurrentType untouched; SetShader and
    /// SetShaderBossImpact are what record the state.
    /// </summary>
    public void AssignOriginal() => Assign(OriginalMaterial);

    public void AssignReplacement(ShaderType type, Color c)
    {
        for (int i = 0; i < NbMaterial; i++)
        {
            Change(i, type);
            // Written even when Change had nothing to do, since a forced SetShader may bring only
            // a new colour.
            NewMaterialForChange[i].Color = c;
        }
        Assign(NewMaterialForChange);
    }

    public void AssignReplacementBossImpact(Color c, Vector3 Impact, float _Attenuation)
    {
        for (int i = 0; i < NbMaterial; i++)
        {
            Change(i, ImpactBossType[i]);
            NewMaterialForChange[i].Set("_Color", c);
            NewMaterialForChange[i].Set("_Color2", c);
            // The place goes in x, y, z and the attenuation in w: a hit at (1, 2, 3) with
            // attenuation 5 gives (1, 2, 3, 5).
            NewMaterialForChange[i].Set("_Impact", new Vector4(Impact, _Attenuation));
        }
        Assign(NewMaterialForChange);
    }

    public void UpdateTegraMode(bool mode)
    {
        // The constructor calls this with the mode already stored, so there only Tegra2Mode lets
        // the call go on.
        if (mode == TegraMode && !Tegra2Mode) return;
        TegraMode = mode;
        Tegra2Mode = false;
        AssignOriginal();
    }

    /// <summary>Null for the two that stand for no shader.</summary>
    public static Shader? Type2Shader(ShaderType type)
    {
        var shaders = GameController.GCO;
        return type switch
        {
            ShaderType.DIFFUSECOLOR => shaders.DiffuseColor_shader,
            ShaderType.DIFFUSECOLORADD => shaders.DiffuseColorAdd_shader,
            ShaderType.FLATCOLOR => shaders.FlatColor_shader,
            ShaderType.FLATCOLORADD => shaders.FlatColorAdd_shader,
            ShaderType.LITEDBUMPED => shaders.LitedBumped_shader,
            ShaderType.LITEDBUMPEDSPECULAR => shaders.LitedBumpedSpecular_shader,
            ShaderType.LITEDDIFFUSE => shaders.LitedDiffuse_shader,
            ShaderType.LITEDDIFFUSECOLOR => shaders.LitedDiffuseColor_shader,
            ShaderType.LITEDDIFFUSECOLORBLEND => shaders.LitedDiffuseColorBlend_shader,
            ShaderType.LITEDBUMPEDSPECULARREFLECT => shaders.LitedBumpedSpecularReflect_shader,
            ShaderType.BOSSBSRIMPACT => shaders.BossBSRImpact_shader,
            ShaderType.BOSSBSIMPACT => shaders.BossBSImpact_shader,
            ShaderType.BOSSLDIMPACT => shaders.BossLDImpact_shader,
            ShaderType.LITEDDIFFUSEREFLECT => shaders.LitedDiffuseReflect_shader,
            ShaderType.LITEDDIFFUSEREFLECTCOLOR => shaders.LitedDiffuseReflectColor_shader,
            ShaderType.LITEDDIFFUSEGLOW => shaders.LitedDiffuseGlow_shader,
            ShaderType.LITEDDIFFUSESPECULAR => shaders.LitedDiffuseSpecular_shader,
            _ => null,
        };
    }

    /// <summary>
    /// Compares with the shader of each type in enum order and returns the first match. A shader
    /// outside the list gives UNKNOWN, which the callers treat as one that needs no lowering and
    /// takes the plain impact glow.
    /// </summary>
    public static ShaderType Shader2Type(Shader s)
    {
        for (var type = ShaderType.DIFFUSECOLOR; type < ShaderType.ORIGINAL; type++)
        {
            if (Type2Shader(type) == s) return type;
        }
        return ShaderType.UNKNOWN;
    }

    public static bool NeedLowerShader(Shader s) =>
        Shader2Type(s) is ShaderType.LITEDBUMPED or ShaderType.LITEDBUMPEDSPECULAR or ShaderType.LITEDBUMPEDSPECULARREFLECT
        or ShaderType.LITEDDIFFUSEREFLECT;

    public static bool NeedLowerShaderTegra2(Shader s) =>
        GameController.CurrentScreenResolution != 0 && Shader2Type(s) == ShaderType.LITEDDIFFUSEREFLECT;

    public void SetUVScroll(string name, Vector2 offset)
    {
    }

    // ---------- what is seen ----------

    public void SetVisible(bool v)
    {
        // Ignores roles, so it overrides what the calls for single roles had set, and it neither
        // restarts nor stops particles.
        foreach (var renderer in ChildrenRenderer) renderer.Enabled = v;
    }

    public void SetVisibleMesh(bool v) => SetVisible(Body, v);

    public void SetVisibleEngine(bool v) => SetVisible(Engine, v);

    public void SetVisibleTrail(bool v) => SetVisible(Trail, v);

    /// <summary>Starts or stops the flames of a burning engine.</summary>
    public void SetVisibleExploEngine(bool v)
    {
        for (int i = 0; i < ChildrenRenderer.Length; i++)
        {
            if (ChildrenRendererFlag[i] != ExploEngine) continue;
            ChildrenRenderer[i].Enabled = v;
            // Flames made of particles must also be restarted or stopped; other renderers of this
            // role are done once they are enabled or disabled.
            if (ChildrenRenderer[i] is not ParticleSystem flames) continue;
            if (v) flames.Restart();
            else flames.Stop();
        }
    }

    /// <summary>
    /// Goes by the renderers' IsVisible, and is also true for an actor that has no part of this
    /// role.
    /// </summary>
    public bool ParticuleExploEngineEnded()
    {
        for (int i = 0; i < ChildrenRenderer.Length; i++)
        {
            if (ChildrenRendererFlag[i] == ExploEngine && ChildrenRenderer[i].IsVisible) return false;
        }
        return true;
    }

    /// <summary>Some camera sees a part of it.</summary>
    public bool IsVisible()
    {
        foreach (var renderer in ChildrenRenderer)
        {
            if (renderer.IsVisible) return true;
        }
        return false;
    }

    public int HowManyMeshFilter() => ChildrenMeshFilter.Length;

    // ---------- colliders ----------

    public void ActiveNormalCollider(uint mask = GameController.LAYERMASK.ALL) => Switch(ColliderType.NORMAL, mask);

    public void ActiveNoneCollider(uint mask = GameController.LAYERMASK.ALL) => Switch(ColliderType.NONE, mask);

    /// <summary>Pooled actors call it when they come back into play, so that their next collider switch applies.</summary>
    public void ResetGlobalVar() => ColType = ColliderType.UNKNOWN;

    private void Switch(ColliderType type, uint mask)
    {
        // The mask plays no part in this test. After a NORMAL switch for one layer, a NORMAL
        // switch for another layer is skipped until NONE or ResetGlobalVar comes between.
        if (ColType == type) return;
        ColType = type;
        bool on = type == ColliderType.NORMAL;
        foreach (var collider in ChildrenCollider)
        {
            // The shift binds tighter than the and, so this tests the bit numbered by the layer.
            // With mask 4, layer 2 gives 1 and is switched, while layer 3 gives 0 and keeps its
            // state.
            if ((mask >> collider.Object.Layer & 1) == 0) continue;
            collider.Enabled = on;
            // Colliders that are switched on work as triggers.
            collider.IsTrigger = on;
        }
    }

    private void SetVisible(ushort role, bool v)
    {
        for (int i = 0; i < ChildrenRenderer.Length; i++)
        {
            if (ChildrenRendererFlag[i] == role) ChildrenRenderer[i].Enabled = v;
        }
    }

    // ---------- materials ----------

    private void AddMaterial(Material m, ShaderType nontegra)
    {
        OriginalMaterial[NbMaterial] = m;
        // ORIGINAL as nontegra means that nothing is replaced. Otherwise GameController.TegraMode
        // chooses which of the two tests decides.
        if (nontegra != ShaderType.ORIGINAL && (GameController.TegraMode ? NeedLowerShaderTegra2(m.Shader) : NeedLowerShader(m.Shader)))
        {
            Tegra2Mode = GameController.TegraMode;
            OriginalMaterial[NbMaterial] = MaterialManager.CreateMaterial(m, nontegra);
        }
        // Copied from m even when a replacement went into OriginalMaterial. ORIGINAL marks that
        // the copy still has m's shader, so the first Change to a real type sets one.
        NewMaterialForChange[NbMaterial] = m.Copy();
        NewMaterialType[NbMaterial++] = ShaderType.ORIGINAL;
    }

    private void Change(int copy, ShaderType type)
    {
        if (NewMaterialType[copy] == type) return;
        NewMaterialType[copy] = type;
        // ORIGINAL and UNKNOWN have no shader to set; the copy then keeps the one it has.
        if (Type2Shader(type) is { } shader) NewMaterialForChange[copy].Shader = shader;
    }

    private void Assign(Material[] materials)
    {
        int index = 0;
        for (int i = 0; i < ChildrenRenderer.Length; i++)
        {
            if (ChildrenRendererFlag[i] != Body) continue;
            var places = ClonedMaterials[i];
            // The index runs on across renderers and must meet the body's places in the order in
            // which the constructor recorded them; other roles are passed over in both loops
            // without advancing it.
            for (int k = 0; k < places.Length; k++) places[k] = materials[RemapIndexMaterial[index++]];
            ChildrenRenderer[i].SharedMaterials = places;
        }
    }

    private static ushort RoleOf(Renderer renderer)
    {
        if (renderer is LineRenderer) return Line;
        if (renderer is TrailRenderer) return Trail;
        // The first material alone decides the role, and the length check keeps a renderer without
        // materials from failing here.
        string name = renderer.SharedMaterials.Length == 0 ? "" : renderer.SharedMaterials[0].Name;
        // Must come before the test for Engine, which this longer name also contains: a material
        // named ExploEngine1 would otherwise count as Engine.
        if (name.Contains("ExploEngine", StringComparison.Ordinal)) return ExploEngine;
        return name.Contains("Engine", StringComparison.Ordinal) ? Engine : Body;
    }

    private static T[] AllOf<T>(SceneObject g) where T : class
    {
        var found = new List<T>();
        g.GetComponentsInChildren(found);
        return [.. found];
    }
}
