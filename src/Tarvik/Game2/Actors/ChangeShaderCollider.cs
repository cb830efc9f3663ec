using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>
/// What an actor does to its own looks and colliders: flashes when it is hit, shows and hides its parts, switches its
/// colliders, bursts. It is built once, over the actor's object, and kept when the actor goes back to its pool.
/// </summary>
public sealed partial class ChangeShaderCollider
{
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

    public ChangeShaderCollider(SceneObject g, string id, int objectID = 0, ShaderType ForNonTegra = ShaderType.ORIGINAL, bool d = false) => throw new NotImplementedException();

    public ShaderType CurrentType { get; private set; }

    public ColliderType ColType { get; private set; }

    /// <param name="force">Also when that shader is on already: its colour changes.</param>
    public void SetShader(ShaderType type, Color c, bool force) => throw new NotImplementedException();

    /// <summary>Says once which impact glow each material takes.</summary>
    public void PreCalculBossImpactMaterial(ShaderType type1, ShaderType type2, ShaderType type3) => throw new NotImplementedException();

    /// <summary>A glow around the place that was hit; any <see cref="SetShader"/> ends it.</summary>
    public void SetShaderBossImpact(Color c, Vector3 impact, float attenuation) => throw new NotImplementedException();

    // ---------- what is seen ----------

    public void SetVisible(bool v) => throw new NotImplementedException();

    public void SetVisibleMesh(bool v) => throw new NotImplementedException();

    public void SetVisibleEngine(bool v) => throw new NotImplementedException();

    public void SetVisibleTrail(bool v) => throw new NotImplementedException();

    /// <summary>Starts or stops the flames of a burning engine.</summary>
    public void SetVisibleExploEngine(bool v) => throw new NotImplementedException();

    public bool ParticuleExploEngineEnded() => throw new NotImplementedException();

    /// <summary>Some camera sees a part of it.</summary>
    public bool IsVisible() => throw new NotImplementedException();

    public int HowManyMeshFilter() => throw new NotImplementedException();

    // ---------- colliders ----------

    public void ActiveNormalCollider(uint mask = GameController.LAYERMASK.ALL) => throw new NotImplementedException();

    public void ActiveNoneCollider(uint mask = GameController.LAYERMASK.ALL) => throw new NotImplementedException();

    /// <summary>Pooled actors call it when they come back into play, so that their next collider switch applies.</summary>
    public void ResetGlobalVar() => ColType = ColliderType.UNKNOWN;

    // ---------- bursting ----------

    /// <summary>Throws off one part.</summary>
    /// <returns>Where it was, or zero if no part is left.</returns>
    public Vector3 ExplodeMeshFilter(Color tint) => throw new NotImplementedException();

    public void ExplodeAllMeshFilter(Color tint) => throw new NotImplementedException();

    /// <summary>The same for actors on the ground: the pieces bounce.</summary>
    public void ExplodeAllMeshFilterGROUND(Color tint) => throw new NotImplementedException();

    /// <summary>Bursts into the pieces cut beforehand.</summary>
    /// <param name="id">What <see cref="DebrisMeshGenerator.GenerateDebris(SceneObject?, int, string?)"/> gave; with -1 it only vanishes.</param>
    public void ExplodeWithDebrisGenerator(SceneObject t, int id, Color tint, float speed) => throw new NotImplementedException();

    public void ExplodeWithDebrisGeneratorGROUND(SceneObject t, int id, Color tint) => throw new NotImplementedException();
}
