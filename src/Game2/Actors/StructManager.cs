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

    private const int None = -1;

    public readonly MyObject[] List_Struct = new MyObject[MAX_STRUCT];

    /// <summary>Each flying piece has the material of its place to itself, so that none is made in play.</summary>
    private readonly Material[] pieceMaterials = new Material[MAX_STRUCT];

    /// <summary>How bright the streaks of stars are, and how bright they shall become.</summary>
    public float StarfieldLight;
    public float StarfieldLightToGo;

    /// <summary>Asteroids alive, also those of an earlier zone; each lowers it when it ends.</summary>
    public int GlobalNbAsteroid;

    private int Debut_Struct_Libre;
    private int Debut_Struct_Utilise = None;

    // Of the pass that runs.
    private float tf;
    private float tfr;
    private int ti;
    private int last_spr_index;
    private Quaternion upright;
    private SpriteRendererOstrel? cached_s;

    public StructManager()
    {
        for (int i = 0; i < MAX_STRUCT; i++)
        {
            List_Struct[i].index = i;
            List_Struct[i].precedent = None;
            List_Struct[i].suivant = i == MAX_STRUCT - 1 ? None : i + 1;
            List_Struct[i].color = Color.White;
            pieceMaterials[i] = new Material(Shader.DiffuseColor);
            pieceMaterials[i].Reserve(8, 4);
        }
    }

    public int Nb_Struct_Used { get; private set; }

    /// <returns>A free place, which runs first in the next pass, or -1.</returns>
    public int request_struct()
    {
        int s = Debut_Struct_Libre;
        if (s == None) return None;
        ref var o = ref List_Struct[s];
        Debut_Struct_Libre = o.suivant;
        o.precedent = None;
        o.suivant = Debut_Struct_Utilise;
        if (o.suivant != None) List_Struct[o.suivant].precedent = s;
        Debut_Struct_Utilise = s;
        Nb_Struct_Used++;
        return s;
    }

    public void free_struct(int s)
    {
        ref var o = ref List_Struct[s];
        o.Pt = null;
        o.material = null;
        o.mesh = null;
        o.go = null;
        o.ListVector3 = null;
        if (o.precedent == None) Debut_Struct_Utilise = o.suivant;
        else List_Struct[o.precedent].suivant = o.suivant;
        if (o.suivant != None) List_Struct[o.suivant].precedent = o.precedent;
        o.suivant = Debut_Struct_Libre;
        Debut_Struct_Libre = s;
        Nb_Struct_Used--;
    }

    /// <summary>Runs every effect once, late in the controller's frame.</summary>
    public void Process()
    {
        tf = GameController.DeltaTimeFloat;
        tfr = GameController.DeltaTimeFloatReal;
        ti = (int)(256 * tf);
        last_spr_index = None;
        upright = Quaternion.Inverse(GameController.TheCamera.Rotation);
        cached_s = GameController.SpriteEffect;
        int next;
        for (int s = Debut_Struct_Utilise; s != None; s = next)
        {
            ref var o = ref List_Struct[s];
            next = o.suivant;
            switch (o.type)
            {
                case StructType.TYPE_explosion: process_explosion(ref o); break;
                case StructType.TYPE_smoke: process_smoke(ref o); break;
                case StructType.TYPE_starfield: process_starfield(ref o); break;
                case StructType.TYPE_starfieldStreched: process_starfield_streched(ref o); break;
                case StructType.TYPE_asteroidzone: process_asteroidzone(ref o); break;
                case StructType.TYPE_objet_explode: process_objet_explode(ref o); break;
                case StructType.TYPE_explosion2: process_explosion2(ref o); break;
                case StructType.TYPE_impact: process_impact(ref o); break;
                case StructType.TYPE_generator_ground: process_generator_ground(ref o); break;
                case StructType.TYPE_light: process_light(ref o); break;
                case StructType.TYPE_particule: process_particule(ref o); break;
            }
        }
    }

    public void FreeAll()
    {
        while (Debut_Struct_Utilise != None)
        {
            ref var o = ref List_Struct[Debut_Struct_Utilise];
            // A light that nobody fades any more would shine on in the next level.
            if (o.type == StructType.TYPE_light) free_light(ref o);
            else free_struct(o.index);
        }
        GlobalNbAsteroid = 0;
    }
}
