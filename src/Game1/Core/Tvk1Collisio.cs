/*
 * Loads the scenery's spheres from level data and finds contacts for the bodies that figures
 * record, writing the results into the bodies themselves. The lists, spheres and groups live in
 * GV, so nothing is kept here between calls. A frame needs the order clear, record, then the two
 * resoud methods, because recording wipes a body's old flags and sets its master radius to zero,
 * which marks its spheres as not yet placed. Tests go from coarse to fine: the sphere round the
 * whole body or group, then single spheres, then boxes if a body uses them. Both resoud methods
 * write many of the same fields of a defensive body, so the later one wins.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>
/// Contact by spheres. In every frame the owners record their bodies as offensive (can hit) or defensive (can be hit);
/// then all pairs are tested, and what was hit reads it in the next frame.
/// Two spheres touch when the squared distance of their centres is at most the sum of their squared radii.
/// </summary>
public static class Tvk1Collisio
{
    /// <summary>
    /// Written to Flag_Qui when scenery was hit; Tvk1Heros compares with the same value under the
    /// name Scenery, so the two must change together.
    /// </summary>
    private const ushort Decor = 0x8000;

    // ---------- spheres of the scenery ----------

    /// <param name="scale">World units per unit of the data, whose y points down.</param>
    public static void installe_sphere_decor(byte[] asset, float scale)
    {
        // The order of the reads is the format: sphere count, four floats a sphere, group count,
        // then for each group its bounding sphere, an index count and the indices.
        using var reader = new BinaryReader(new MemoryStream(asset));
        // This replaces the whole array, so rows from installe_custom_sphere_decor have to be
        // added after this call, not before.
        GV.Liste_Sphere_Decor = new GV.STRUCT_SPHERE[reader.ReadInt32()];
        for (int i = 0; i < GV.Liste_Sphere_Decor.Length; i++)
        {
            var sphere = new GV.STRUCT_SPHERE();
            ReadSphere(reader, scale, sphere);
            // A broken sphere keeps its place in the array, because the groups refer to spheres by
            // index. The radius of -1 makes process_objet_collision_decor skip it.
            if (HasNaN(sphere)) sphere = new GV.STRUCT_SPHERE { radius_square = -1 };
            GV.Liste_Sphere_Decor[i] = sphere;
        }
        GV.Nb_Sphere_Case_Decor = reader.ReadInt32();
        GV.Liste_Element_Sphere_Decor = new GV.ELEMENT_SPHERE_DECOR[GV.Nb_Sphere_Case_Decor];
        for (int i = 0; i < GV.Nb_Sphere_Case_Decor; i++)
        {
            var group = new GV.ELEMENT_SPHERE_DECOR();
            ReadSphere(reader, scale, group.Bounded_Sphere);
            group.Nb_Sphere = reader.ReadInt32();
            group.Liste_Index = new int[group.Nb_Sphere];
            for (int k = 0; k < group.Nb_Sphere; k++) group.Liste_Index[k] = reader.ReadInt32();
            GV.Liste_Element_Sphere_Decor[i] = group;
        }
    }

    /// <summary>Adds a row of spheres, in world units.</summary>
    /// <param name="nb">At least 2.</param>
    public static void installe_custom_sphere_decor(
        float start_x, float start_y, float start_z, float end_x, float end_y, float end_z, int nb, float radius)
    {
        var start = new Vector3(start_x, start_y, start_z);
        var end = new Vector3(end_x, end_y, end_z);
        var group = new GV.ELEMENT_SPHERE_DECOR { Nb_Sphere = nb, Liste_Index = new int[nb] };
        var spheres = new GV.STRUCT_SPHERE[nb];
        for (int i = 0; i < nb; i++)
        {
            // With nb = 3 the factors are 0, 0.5 and 1, so the first and last spheres sit exactly
            // on start and end. One sphere alone would give 0/0, a NaN position.
            spheres[i] = new GV.STRUCT_SPHERE { pos = start + (end - start) * ((float)i / (nb - 1)), radius_square = radius * radius };
            // The new spheres are appended further down, so their indices go on from the present
            // length; this must run before the array grows.
            group.Liste_Index[i] = GV.Liste_Sphere_Decor.Length + i;
        }
        group.Bounded_Sphere.pos = (start + end) / 2;
        // Half the diagonal of the box round the row. A row from (0,0,0) to (10,0,0) with radius 1
        // has half sides 6, 1 and 1, so the square is 38. Without Abs a row that runs toward
        // negative values would come out too small.
        group.Bounded_Sphere.radius_square = (Vector3.Abs(end - start) / 2 + new Vector3(radius)).LengthSquared();
        GV.Liste_Sphere_Decor = [.. GV.Liste_Sphere_Decor, .. spheres];
        GV.Liste_Element_Sphere_Decor = [.. GV.Liste_Element_Sphere_Decor, group];
        // The scenery test loops up to this count and not to the array's length, so a group counts
        // only once this has risen.
        GV.Nb_Sphere_Case_Decor++;
    }

    /// <summary>
    /// Leaves empty arrays rather than null, so custom rows can still be appended without loading
    /// data first.
    /// </summary>
    public static void free_sphere_decor()
    {
        GV.Liste_Sphere_Decor = [];
        GV.Liste_Element_Sphere_Decor = [];
        GV.Nb_Sphere_Case_Decor = 0;
    }

    // ---------- bodies ----------

    public static GV.OBJET_COLLISION request_objet_collision() => new() { Qui = 0xFFFF, Flag_Test_Decor = 1, Peut_Toucher_Heros = 1 };

    /// <summary>A body of one sphere that its owner places.</summary>
    public static GV.OBJET_COLLISION request_objet_collision_directe(float radius, byte texture)
    {
        var body = request_objet_collision();
        // Objet3D stays null, which makes calcul_collision_objet take DirectPos as the centre; the
        // owner has to set that before the contacts are resolved.
        body.Liste_Objet.Add(new GV.O_COL_3D { Radius = radius, Radius_Square = radius * radius, Texture = texture });
        return body;
    }

    /// <summary>Adds a sphere round a part's mesh; set the body's box switch before.</summary>
    public static void build_objet_collision(GV.OBJET_COLLISION col, GV.OBJET_SKELETON part, byte texture, float scalebound)
    {
        // A part without a mesh adds nothing, and a body left without spheres isn't taken into the
        // lists when it is recorded.
        if (part.T.GetComponent<MeshRenderer>() is not { } renderer) return;
        var bounds = renderer.Mesh.Bounds;
        // The half diagonal of the mesh's box, so at a scalebound of 1 the sphere encloses the
        // box. Extents (3, 4, 0) give 5, and 2.5 at a scalebound of 0.5. Radius and Radius_Square
        // are stored side by side and must change together.
        float radius = bounds.Extents.Length() * scalebound;
        col.Liste_Objet.Add(new GV.O_COL_3D
        {
            Objet3D = part,
            Center = bounds.Center,
            Radius = radius,
            Radius_Square = radius * radius,
            LocalBounds = bounds with { Extents = bounds.Extents * scalebound },
            Texture = texture,
            useBoundedBox = col.useBoundedBox,
        });
    }

    /// <summary>
    /// Takes out the first sphere whose part has that name and stops, so a second one of the same
    /// name stays. Spheres placed by their owner have no part and are passed over. Later spheres
    /// move down one index, and with it their bit in Flag_Collision.
    /// </summary>
    public static void remove_objet_collision(GV.OBJET_COLLISION col, string name)
    {
        for (int i = 0; i < col.Liste_Objet.Count; i++)
        {
            if (col.Liste_Objet[i].Objet3D is not { } part || !Tvk1Anime.mdl_same_name(part.Name, name)) continue;
            col.Liste_Objet.RemoveAt(i);
            return;
        }
    }

    /// <summary>
    /// Lets go of the parts and of the linked objects. A body freed after it was recorded stays in
    /// the frame's list, but without spheres it can't touch anything.
    /// </summary>
    public static void free_objet_collision(GV.OBJET_COLLISION col)
    {
        foreach (var sphere in col.Liste_Objet) sphere.Objet3D = null;
        col.Liste_Objet.Clear();
        col.Id = null;
        col.Structure = null;
    }

    // ---------- the frame: clear, record, resolve ----------

    public static void clear_liste_objet_collision()
    {
        // Empties the lists but not the flags in the bodies, so owners can still read their hits
        // until they record again.
        GV.Liste_Objet_Collision_Defensive.Clear();
        GV.Liste_Objet_Collision_Offensive.Clear();
    }

    public static void record_objet_collision_offensive(GV.OBJET_COLLISION col)
    {
        // Zero stands for "not placed yet in this frame". The flags fall here, so an owner must
        // read the last frame's hits before it records again.
        col.Master_Collision_Sphere_Radius_Square = 0;
        col.Flag_Collision = 0;
        col.Flag_Parade = 0;
        // When the list is full the body is left out without notice; its flags are already
        // cleared, so it reports no hit.
        if (col.Liste_Objet.Count > 0 && GV.Liste_Objet_Collision_Offensive.Count < GV.MAX_OBJET_COLLISION_OFFENSIVE)
            GV.Liste_Objet_Collision_Offensive.Add(col);
    }

    public static void record_objet_collision_defensive(GV.OBJET_COLLISION col)
    {
        // Flag_Parade isn't cleared on this side, because process_objet_collision hands it on to
        // the attacker.
        col.Master_Collision_Sphere_Radius_Square = 0;
        col.Flag_Collision = 0;
        col.Flag_Collision_Fer = 0;
        if (col.Liste_Objet.Count > 0 && GV.Liste_Objet_Collision_Defensive.Count < GV.MAX_OBJET_COLLISION_DEFENSIVE)
            GV.Liste_Objet_Collision_Defensive.Add(col);
    }

    public static void resoud_objet_collision()
    {
        var attackers = GV.Liste_Objet_Collision_Offensive;
        var targets = GV.Liste_Objet_Collision_Defensive;
        for (int i = 0; i < attackers.Count; i++)
        {
            var offensive = attackers[i];
            // Attackers are placed once each here. Targets are placed at the first attacker that
            // gets past the filters, and the result is reused for later attackers and for the
            // scenery.
            calcul_collision_objet(offensive);
            for (int j = 0; j < targets.Count; j++)
            {
                var defensive = targets[j];
                // Id links a body to another one that it must not meet; the link works from either
                // side.
                if (offensive.Id == defensive || defensive.Id == offensive) continue;
                // The two values are combined bit by bit: 0 with 0 gives 0 and is skipped, 1 with
                // 0 or 1 gives 1 and is tested, 2 with 1 gives 3 and is skipped.
                if ((offensive.Peut_Toucher_Heros | defensive.Peut_Toucher_Heros) != 1) continue;
                // The robot's own shots and bombs never test the robot's side.
                if (offensive.Peut_Toucher_Heros == 0 && defensive.Qui <= 1) continue;
                if (defensive.Master_Collision_Sphere_Radius_Square == 0) calcul_collision_objet(defensive);
                process_objet_collision(offensive, defensive);
            }
        }
    }

    public static void resoud_objet_collision_decor()
    {
        var targets = GV.Liste_Objet_Collision_Defensive;
        for (int i = 0; i < targets.Count; i++)
        {
            // A Flag_Test_Decor of 0 takes a body out of the scenery test; request_objet_collision
            // sets it to 1.
            if (targets[i].Flag_Test_Decor == 0) continue;
            if (targets[i].Master_Collision_Sphere_Radius_Square == 0) calcul_collision_objet(targets[i]);
            process_objet_collision_decor(targets[i]);
        }
    }

    /// <summary>Where the spheres of a body are in this frame, and the one round them all.</summary>
    public static void calcul_collision_objet(GV.OBJET_COLLISION col)
    {
        // The limits start inside out so that the first sphere sets them both. This holds as long
        // as coordinates stay within a million units.
        var min = new Vector3(1000000);
        var max = new Vector3(-1000000);
        var spheres = col.Liste_Objet;
        for (int i = 0; i < spheres.Count; i++)
        {
            var sphere = spheres[i];
            // The part's position is read when contacts are resolved, not when the body is
            // recorded, so a model posed in between is tested at its new place.
            sphere.WorldPosSphere = sphere.Objet3D == null ? sphere.DirectPos : sphere.Objet3D.T.TransformPoint(sphere.Center);
            min = Vector3.Min(min, sphere.WorldPosSphere - new Vector3(sphere.Radius));
            max = Vector3.Max(max, sphere.WorldPosSphere + new Vector3(sphere.Radius));
        }
        // A single sphere is already its own bound. The box formula below would make it larger:
        // radius 2 would give a square of 12 instead of 4.
        if (spheres.Count == 1)
        {
            col.Master_Collision_Sphere = spheres[0].WorldPosSphere;
            col.Master_Collision_Sphere_Radius_Square = spheres[0].Radius_Square;
            return;
        }
        col.Master_Collision_Sphere = (min + max) / 2;
        col.Master_Collision_Sphere_Radius_Square = ((max - min) / 2).LengthSquared();
    }

    /// <summary>A box in the world for one in a part's frame. Each side is the largest component, so turned boxes come out small.</summary>
    public static Bounds TransformBounds(SceneObject t, Bounds local)
    {
        // Each half side is turned and scaled by itself. A cube with extents of 1, turned 45
        // degrees round Y, comes out with about 0.71 on X and Z, where a box enclosing it would
        // need 1.41.
        var x = Vector3.Abs(t.TransformVector(new Vector3(local.Extents.X, 0, 0)));
        var y = Vector3.Abs(t.TransformVector(new Vector3(0, local.Extents.Y, 0)));
        var z = Vector3.Abs(t.TransformVector(new Vector3(0, 0, local.Extents.Z)));
        return new Bounds(t.TransformPoint(local.Center), Vector3.Max(x, Vector3.Max(y, z)));
    }

    /// <summary>
    /// Two boxes along the world's axes overlap when their centres are no further apart on each
    /// axis than both half sides together; boxes that just meet count as well.
    /// </summary>
    public static bool confirmBoundedBox(GV.O_COL_3D a, GV.O_COL_3D b)
    {
        var apart = Vector3.Abs(BoxOf(a).Center - BoxOf(b).Center);
        var reach = BoxOf(a).Extents + BoxOf(b).Extents;
        return apart.X <= reach.X && apart.Y <= reach.Y && apart.Z <= reach.Z;
    }

    /// <summary>Tests one pair and writes what each side needs to know of the other.</summary>
    public static void process_objet_collision(GV.OBJET_COLLISION offensive, GV.OBJET_COLLISION defensive)
    {
        // The world doesn't hit the world, and enemies don't hit enemies.
        if (offensive.Qui >= 0x7FFF && defensive.Qui >= 0x7FFF) return;
        // Qui 0, 1 and 0x6000 to 0x7FFE fall under neither rule, so they are tested against both
        // sides. A new body has 0xFFFF and counts as world until its owner sets Qui.
        if (offensive.Qui is >= 2 and <= 0x5FFF && defensive.Qui is >= 2 and <= 0x5FFF) return;
        if (!Touch(offensive.Master_Collision_Sphere, offensive.Master_Collision_Sphere_Radius_Square, defensive.Master_Collision_Sphere, defensive.Master_Collision_Sphere_Radius_Square)) return;
        if (!FindContact(offensive, defensive, out int i, out int j)) return;

        // Bit j tells which sphere was hit; from the 33rd on the bits are shared, as index 32
        // falls on bit 0 again. The bits of several attackers add up, while the fields below are
        // overwritten and describe the last attacker that touched.
        defensive.Flag_Collision |= 1u << (j & 31);
        defensive.Force = offensive.Force;
        defensive.Sens = offensive.Sens;
        defensive.Flag_Qui = offensive.Qui;
        defensive.Force_Glisse = offensive.Force_Glisse;
        defensive.Structure = offensive.Structure;
        defensive.Flag_Perce_Shield = offensive.Flag_Perce_Shield;
        offensive.Flag_Collision |= 1u << (i & 31);
        offensive.Flag_Parade |= defensive.Flag_Parade;
        offensive.Flag_Qui = defensive.Qui;
        offensive.Pas_Deplacement = defensive.Pas_Deplacement;
        // These two centres give the direction of the blow: Tvk1Heros subtracts them to choose
        // which way the robot is thrown. The scenery test fills the same two fields.
        defensive.Collision_Sphere_Decor = offensive.Liste_Objet[i].WorldPosSphere;
        defensive.Collision_Sphere_Defensive = defensive.Liste_Objet[j].WorldPosSphere;
    }

    /// <summary>One contact with the scenery a frame is enough.</summary>
    public static void process_objet_collision_decor(GV.OBJET_COLLISION defensive)
    {
        var groups = GV.Liste_Element_Sphere_Decor;
        for (int g = 0; g < GV.Nb_Sphere_Case_Decor; g++)
        {
            var bound = groups[g].Bounded_Sphere;
            if (!Touch(bound.pos, bound.radius_square, defensive.Master_Collision_Sphere, defensive.Master_Collision_Sphere_Radius_Square))
                continue;
            foreach (int index in groups[g].Liste_Index)
            {
                var decor = GV.Liste_Sphere_Decor[index];
                if (decor.radius_square <= 0) continue;
                for (int k = 0; k < defensive.Liste_Objet.Count; k++)
                {
                    var own = defensive.Liste_Objet[k];
                    if (!Touch(decor.pos, decor.radius_square, own.WorldPosSphere, own.Radius_Square)) continue;
                    defensive.Sens = 0;
                    defensive.Flag_Collision |= 1u << (k & 31);
                    defensive.Flag_Qui = Decor;
                    defensive.Force_Glisse = 0;
                    defensive.Flag_Perce_Shield = 0;
                    // With Operator_Damage at 0 the contact is still reported, but with no force:
                    // the robot is thrown back without losing energy, and its shield ignores the
                    // touch.
                    defensive.Force = GV.Operator_Damage > 0 ? 1u : 0;
                    defensive.Collision_Sphere_Decor = decor.pos;
                    defensive.Structure = null;
                    defensive.Collision_Sphere_Defensive = own.WorldPosSphere;
                    return;
                }
            }
        }
    }

    private static void ReadSphere(BinaryReader reader, float scale, GV.STRUCT_SPHERE into)
    {
        // The four reads must stay in this order. A y of 5 at scale 0.01 becomes -0.05. The values
        // go into the object passed in, so STRUCT_SPHERE has to stay a reference type.
        float x = reader.ReadSingle() * scale;
        float y = reader.ReadSingle() * scale;
        into.pos = new Vector3(x, -y, reader.ReadSingle() * scale);
        float radius = reader.ReadSingle() * scale;
        into.radius_square = radius * radius;
    }

    private static bool HasNaN(GV.STRUCT_SPHERE s) =>
        float.IsNaN(s.pos.X) || float.IsNaN(s.pos.Y) || float.IsNaN(s.pos.Z) || float.IsNaN(s.radius_square);

    /// <summary>
    /// Radii 3 and 4 touch up to a distance of 5, since 25 &lt;= 9 + 16, and not up to 7.
    /// </summary>
    private static bool Touch(Vector3 a, float radiusSquareA, Vector3 b, float radiusSquareB) =>
        Vector3.DistanceSquared(a, b) <= radiusSquareA + radiusSquareB;

    /// <summary>
    /// A sphere without a box, or without a part to turn it, takes part as a cube with its radius
    /// as half side.
    /// </summary>
    private static Bounds BoxOf(GV.O_COL_3D sphere) => sphere.useBoundedBox && sphere.Objet3D != null
        ? TransformBounds(sphere.Objet3D.T, sphere.LocalBounds)
        : new Bounds(sphere.WorldPosSphere, new Vector3(sphere.Radius));

    /// <summary>The first two spheres that touch, in recording order.</summary>
    private static bool FindContact(GV.OBJET_COLLISION offensive, GV.OBJET_COLLISION defensive, out int i, out int j)
    {
        // One body with the switch is enough to send both through the box test. A pair whose boxes
        // stay apart doesn't end the search; the next pair is tried.
        bool boxes = offensive.useBoundedBox || defensive.useBoundedBox;
        // Gives j a value even if the attacker has no sphere. When the result is false, i and j
        // mean nothing.
        j = 0;
        for (i = 0; i < offensive.Liste_Objet.Count; i++)
        {
            var a = offensive.Liste_Objet[i];
            for (j = 0; j < defensive.Liste_Objet.Count; j++)
            {
                var b = defensive.Liste_Objet[j];
                if (!Touch(a.WorldPosSphere, a.Radius_Square, b.WorldPosSphere, b.Radius_Square)) continue;
                if (!boxes || confirmBoundedBox(a, b)) return true;
            }
        }
        return false;
    }
}
