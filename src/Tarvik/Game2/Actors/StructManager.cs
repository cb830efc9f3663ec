using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>
/// The pool of short-lived effects. Anybody adds one by a call and forgets it: it runs and ends by itself. While all
/// places are taken, new ones are dropped.
/// </summary>
public sealed partial class StructManager
{
    public const int MAX_STRUCT = 256;

    /// <summary>How bright the streaks of stars are, and how bright they shall become.</summary>
    public float StarfieldLight;
    public float StarfieldLightToGo;

    /// <summary>Asteroids alive; each lowers it when it ends.</summary>
    public int GlobalNbAsteroid;

    public int Nb_Struct_Used { get; private set; }

    /// <summary>A ball of fire that flickers, drifts and shrinks.</summary>
    public void insert_explosion(Vector3 pos, float scale, Vector3 pas) => throw new NotImplementedException();

    /// <summary>A large explosion.</summary>
    public void insert_explosion2(Vector3 pos, float scale) => throw new NotImplementedException();

    /// <param name="gravity">Speed upwards on the screen.</param>
    /// <param name="graphicmode">0 covers, 1 adds light, 2 darkens.</param>
    public void insert_smoke(Vector3 pos, float scale, Vector3 pas, float gravity, int graphicmode) => throw new NotImplementedException();

    public void insert_smoke_color(Vector3 pos, float scalex, float scaley, Vector3 pas, float gravity, int graphicmode, Color start, Color end) => throw new NotImplementedException();

    public void insert_starfield(int nb) => throw new NotImplementedException();

    public void insert_starfield_streched(int nb) => throw new NotImplementedException();

    /// <param name="end_percentage">Per cent of the path.</param>
    /// <param name="nb">At most so many at a time.</param>
    public void insert_asteroidzone(float end_percentage, int nb) => throw new NotImplementedException();

    /// <summary>A part of a model that flies off.</summary>
    public void insert_objet_explode(Vector3 pos, Quaternion q, MeshRenderer m, Material mat, Vector3 pas, float g, bool useground, Color tint) => throw new NotImplementedException();

    /// <param name="tint">With a red below 0 the piece looks as before.</param>
    public void insert_objet_explode(Vector3 pos, Quaternion q, Mesh m, Material mat, Vector3 pas, float g, bool useground, Vector3 scaleobj, Color tint) => throw new NotImplementedException();

    /// <param name="spr">The first of nb sprites of the effect atlas.</param>
    public void insert_impact(Vector3 pos, int spr, int nb, float scale, bool flip) => throw new NotImplementedException();

    /// <param name="start">Thousandths of the path, as end.</param>
    /// <param name="quoi">0: snowballs.</param>
    public void insert_generator_ground(int start, int end, int quoi, int nb) => throw new NotImplementedException();

    /// <summary>A flash of light that fades.</summary>
    /// <param name="speed">1 takes two seconds.</param>
    public void insert_light(Vector3 pos, float r, float g, float b, float intensity, float range, float speed) => throw new NotImplementedException();

    /// <summary>A stream of sprites between two points of an object.</summary>
    /// <returns>The number to switch and end it by, or -1.</returns>
    public int insert_particule(SceneObject t, Vector3 start, Vector3 end, int spr, float zoomstart, float zoomend, Color colorstart, Color colorend, float rotstart, float rotend, int nb, float speed) =>
        throw new NotImplementedException();

    public void SetOnOffParticule(int s, bool OnOff) => throw new NotImplementedException();

    public void KillParticule(int s) => throw new NotImplementedException();

    /// <summary>Runs every effect once, late in the controller's frame.</summary>
    public void Process() => throw new NotImplementedException();

    public void FreeAll() => throw new NotImplementedException();
}
