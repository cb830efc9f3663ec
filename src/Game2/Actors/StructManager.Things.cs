/*
 * Pieces of models, lights, star fields, asteroid zones and snowball generators all live in the
 * slots of List_Struct. An insert method takes a slot by request_struct, gives up quietly if there
 * is none, and sets type, by which Process picks the process method to run in each pass. That
 * method may free its own slot, because Process has already read the next one. The slots are
 * reused and free_struct clears only references, so an insert must set each number its process
 * method reads. What cptf, scale, Nb and end_zone mean depends on the type.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

// Flying pieces of models, lights, stars, and what brings asteroids and snowballs.
public sealed partial class StructManager
{
    /// <summary>Darker tints are soot.</summary>
    private const float Charred = 0.4f;

    /// <summary>Of its heat, a second.</summary>
    private const float Cooling = 1.2f;

    private static readonly Color Glowing = new(1.8f, 0.8f, 0.35f);

    /// <summary>A part of a model that flies off.</summary>
    public void insert_objet_explode(
        Vector3 pos, Quaternion q, MeshRenderer m, Material mat, Vector3 pas, float g, bool useground, Color tint)
    {
        // This overload spins its pieces five times as hard as the one below and applies the tint
        // even if its red is negative.
        int s = InsertPiece(pos, q, m.Mesh, mat, pas, g, useground, m.Object.WorldScale, 1000);
        if (s != None) Tint(s, tint);
    }

    /// <param name="tint">With a red below 0 the piece looks as before.</param>
    public void insert_objet_explode(
        Vector3 pos, Quaternion q, Mesh m, Material mat, Vector3 pas, float g, bool useground, Vector3 scaleobj, Color tint)
    {
        int s = InsertPiece(pos, q, m, mat, pas, g, useground, scaleobj, 200);
        if (s != None && tint.R >= 0) Tint(s, tint);
    }

    /// <summary>A flash of light that fades.</summary>
    /// <param name="speed">1 takes two seconds.</param>
    public void insert_light(Vector3 pos, float r, float g, float b, float intensity, float range, float speed)
    {
        if (GameController.GetLightFromPool() is not { } lamp) return;
        int s = request_struct();
        if (s == None) return;
        ref var o = ref List_Struct[s];
        o.type = StructType.TYPE_light;
        o.color = new Color(r, g, b);
        // Both the time left and the brightness: the lamp starts at twice its colour. With speed 2
        // it reaches its plain colour after half a second and is out after one.
        o.cptf = 2;
        o.angle = speed;
        o.go = lamp;
        lamp.Position = pos;
        var light = lamp.GetComponent<Light>()!;
        light.Color = o.color;
        light.Intensity = intensity;
        // Things are farther away in space.
        light.Range = GameController.Heros_Mode_ShootThemUp ? MathF.Max(range, 800) : range;
        lamp.SetActiveWithChildren(true);
    }

    public void insert_starfield(int nb) => InsertStars(StructType.TYPE_starfield, nb, 1, 500, new Vector3(0.3f, 0.3f, 1));

    /// <summary>
    /// Each star has two neighbouring entries, first the tail, then the head. The reach of 1000
    /// must match the one in process_starfield_streched.
    /// </summary>
    public void insert_starfield_streched(int nb) =>
        InsertStars(StructType.TYPE_starfieldStreched, nb, 2, 1000, new Vector3(0.3f, 0.3f, 10));

    /// <param name="end_percentage">Per cent of the path.</param>
    /// <param name="nb">At most so many at a time.</param>
    public void insert_asteroidzone(float end_percentage, int nb)
    {
        int s = request_struct();
        if (s == None) return;
        ref var o = ref List_Struct[s];
        o.type = StructType.TYPE_asteroidzone;
        // Per cent become thousandths, as Heros_Progression is compared with them: 50 gives 500.
        o.end_zone = (int)(end_percentage * 10);
        o.Nb = nb;
        o.cptf = 0;
    }

    /// <param name="start">Thousandths of the path, as end.</param>
    /// <param name="quoi">0: snowballs.</param>
    public void insert_generator_ground(int start, int end, int quoi, int nb)
    {
        int s = request_struct();
        if (s == None) return;
        ref var o = ref List_Struct[s];
        o.type = StructType.TYPE_generator_ground;
        o.start_zone = start;
        o.end_zone = end;
        o.Spr = quoi;
        o.Nb = nb;
        o.cptf = 0;
    }

    public void free_starfield(ref MyObject o) => free_struct(o.index);

    public void free_starfield_streched(ref MyObject o) => free_struct(o.index);

    public void free_asteroidzone(ref MyObject o) => free_struct(o.index);

    public void free_objet_explode(ref MyObject o) => free_struct(o.index);

    public void free_generator_ground(ref MyObject o) => free_struct(o.index);

    public void free_light(ref MyObject o)
    {
        // The lamp must go dark first, since free_struct drops the reference to it.
        o.go?.SetActiveWithChildren(false);
        free_struct(o.index);
    }

    private int InsertPiece(
        Vector3 pos, Quaternion q, Mesh m, Material mat, Vector3 pas, float g, bool useground, Vector3 scaleobj, float spin)
    {
        int s = request_struct();
        if (s == None) return None;
        ref var o = ref List_Struct[s];
        o.type = StructType.TYPE_objet_explode;
        o.pos = pos;
        o.rot = q;
        o.mesh = m;
        o.material = pieceMaterials[s];
        // The piece gets its look in the material of its slot, so Tint can change that without
        // touching the caller's.
        o.material.CopyFrom(mat);
        o.cptf = 0;
        o.pas = 2 * pas;
        o.gravity = 2 * g;
        // For a piece, scale is its turning, a random direction times spin; its size is in
        // scaleobj.
        o.scale = SeededRandom.Shared.OnSphere() * spin;
        o.scaleobj = scaleobj;
        // Counted in passes, not seconds. The last 20 shrink the piece: at 10 it is drawn at half
        // size.
        o.cpt = useground ? 120 : 60;
        o.OnGround = useground;
        return s;
    }

    /// <summary>
    /// Only after InsertPiece, which would overwrite the shader, the colour and the heat set here.
    /// </summary>
    private void Tint(int s, Color tint)
    {
        pieceMaterials[s].Shader = GameController.GCO.DiffuseColor_shader;
        pieceMaterials[s].Color = tint;
        List_Struct[s].color = tint;
        // Green alone decides: 0.3 starts at full heat and cools in about 0.83 seconds, 0.5 never
        // glows.
        List_Struct[s].cptf = tint.G < Charred ? 1 : 0;
    }

    /// <summary>What an explosion has blackened leaves it glowing.</summary>
    private void CoolDown(ref MyObject o)
    {
        if (o.cptf <= 0) return;
        o.cptf = MathF.Max(o.cptf - Cooling * tf, 0);
        // Squared, the glow fades fast at first: half the heat leaves a quarter of it. The pass
        // that reaches 0 still writes, so the piece ends in exactly its tint.
        o.material!.Color = Color.Lerp(o.color, Glowing, o.cptf * o.cptf);
    }

    /// <param name="points">For each star: streaks have two ends.</param>
    private void InsertStars(StructType type, int nb, int points, int reach, Vector3 size)
    {
        int s = request_struct();
        if (s == None) return;
        ref var o = ref List_Struct[s];
        o.type = type;
        o.color = Color.White;
        o.scale = size;
        o.GraphicMode = EffectList.Stars;
        o.ListVector3 = new Vector3[nb * points];
        var stars = GameController.SpriteEffect;
        // Chosen before the sprites are inserted, so that they go to the list which the process
        // methods select later.
        if (stars != null) stars.renderParamsIdx = o.GraphicMode;
        for (int i = 0; i < o.ListVector3.Length; i += points)
        {
            var random = SeededRandom.Shared;
            var star = new Vector3(random.Range(-reach, reach), random.Range(-reach, reach), random.Range(-reach, reach));
            // Both ends of a streak start in one place; it gets its length only when the camera
            // moves.
            Array.Fill(o.ListVector3, star, i, points);
            stars?.Insert3DSpriteRelCamera(star, size, o.color, (int)EnumSprite.SPR.SPR_SPACEDUST);
        }
        // All star fields share this brightness, so a new one also darkens those already there.
        StarfieldLight = StarfieldLightToGo = 0;
    }

    private void process_objet_explode(ref MyObject o)
    {
        o.cpt--;
        CoolDown(ref o);
        // Only the drawing is left out. The piece flies on and can be seen again once it is far
        // enough away.
        if (!FillsThePicture(o))
        {
            // It shrinks before it vanishes: blinking, a large piece near the camera would make the whole picture flicker.
            var pose = Matrix4x4.CreateScale(o.scaleobj * Math.Clamp(o.cpt / 20f, 0, 1)) * Matrix4x4.CreateFromQuaternion(o.rot);
            pose.Translation = o.pos;
            Graphics.DrawMesh(o.mesh!, pose, o.material!, GameController.LAYER.SPRITE3D);
        }
        o.pos += o.pas * tf;
        Rise(ref o);
        o.rot = Quaternion.Normalize(o.rot * Maths.Euler(o.scale * tf));
        // The clamp makes a pass longer than a second stop the spin instead of reversing it.
        float drag = 1 - Math.Clamp(tf, 0, 1);
        o.scale *= drag;
        if (o.OnGround)
        {
            o.gravity -= 512 * tf;
            // The terrain is asked only once gravity has run below 0, so a piece on its way up is
            // not caught by the floor.
            if (o.gravity < 0 && GameController.TheTerrainScript is { } ground && ground.GetBaseY(o.pos) + 10 is var floor
                && o.pos.Y < floor)
            {
                o.pos.Y = floor;
                o.gravity = 0;
                o.pas *= drag;
            }
        }
        else
        {
            o.gravity -= 30 * tf;
        }
        // Last, because freeing clears the mesh and the material used above.
        if (o.cpt <= 0) free_objet_explode(ref o);
    }

    /// <summary>A piece that flies right past the camera would hide the fight.</summary>
    private static bool FillsThePicture(in MyObject o)
    {
        float radius = o.mesh!.Bounds.Extents.Length() * MathF.Abs(o.scaleobj.X);
        // Nearer than three radii, compared as squares: a piece of radius 10 is hidden within 30
        // units.
        return Vector3.DistanceSquared(o.pos, GameController.TheCamera.Position) < 9 * radius * radius;
    }

    private void process_light(ref MyObject o)
    {
        o.cptf -= tf * o.angle;
        if (o.cptf <= 0)
        {
            free_light(ref o);
            // The lamp is no longer in the slot, so the line below would fail.
            return;
        }
        o.go!.GetComponent<Light>()!.Color = o.color * o.cptf;
    }

    private void process_starfield(ref MyObject o)
    {
        var moved = GameController.TheCameraScript.CameraMovement * 2;
        var stars = o.ListVector3!;
        for (int i = 0; i < stars.Length; i++)
        {
            var star = stars[i] - moved;
            // One shift for each axis and pass, so a star thrown out by more than the field's
            // width needs several passes to return.
            for (int axis = 0; axis < 3; axis++) star[axis] += Wrap(star[axis], 500);
            stars[i] = star;
        }
        SelectList(o.GraphicMode);
        cached_s?.Update3DSpriteRelCamera(stars, o.scale, o.color * StarfieldLight, (int)EnumSprite.SPR.SPR_SPACEDUST, 0, 500);
    }

    private void process_starfield_streched(ref MyObject o)
    {
        StarfieldLight += (StarfieldLightToGo - StarfieldLight) * Math.Clamp(0.1f * tf, 0, 1);
        // The booster draws them out.
        float k = GameController.TheHeroScript is { Booster_Energy: > 0 } ? 3 : 1;
        var moved = GameController.TheCameraScript.CameraMovement * (2 * k);
        float way = MathF.Abs(moved.X) + MathF.Abs(moved.Y) + MathF.Abs(moved.Z);
        // The share of the way to the head that the tail catches up. With a length of 10 and a way
        // of 20 it is half, so faster flight draws longer streaks. A camera at rest gives 0.9 and
        // avoids dividing by zero.
        float follow = Math.Clamp(way == 0 ? 1 : o.scale.Z / way, 0.1f, 0.9f);
        var stars = o.ListVector3!;
        for (int i = 0; i < stars.Length; i += 2)
        {
            // The tail follows the head's old place, so this must come before the new head is
            // stored.
            var tail = Vector3.Lerp(stars[i], stars[i + 1], follow);
            var head = stars[i + 1] - moved;
            for (int axis = 0; axis < 3; axis++)
            {
                // The tail alone decides and both ends shift alike; wrapped separately, a streak
                // would stretch across the whole field.
                float around = Wrap(tail[axis], 1000);
                tail[axis] += around;
                head[axis] += around;
            }
            stars[i] = tail;
            stars[i + 1] = head;
        }
        SelectList(o.GraphicMode);
        cached_s?.Update3DSpriteRelCameraStreched(
            stars, o.scale * k, o.color * (k * StarfieldLight), (int)EnumSprite.SPR.SPR_SPACEDUST, 0, 1000);
    }

    /// <summary>
    /// Gives the shift, not the new place: 510 with a reach of 500 gives -1000, which leads to
    /// -490. A place exactly on the edge stays.
    /// </summary>
    private static float Wrap(float place, float reach) => place < -reach ? 2 * reach : place > reach ? -2 * reach : 0;

    private void process_asteroidzone(ref MyObject o)
    {
        if (GameController.Heros_Progression > o.end_zone)
        {
            free_asteroidzone(ref o);
            return;
        }
        o.cptf -= tf;
        if (o.cptf >= 0 || GameController.Heros_Energy == 0 || GameController.TheHeros is not { } hero) return;
        // Adding keeps the remainder, so waves average two a second whatever the frame rate.
        o.cptf += 0.5f;
        for (int depth = 1500; depth <= 1900; depth += 200)
        {
            // Asked before each asteroid, so a wave may be cut short: with a limit of 10 and 8
            // alive, two come.
            if (GlobalNbAsteroid >= o.Nb) return;
            var aside = SeededRandom.Shared.InBall() * 500;
            if (GameController.Heros_Mode_ShootThemUp) aside.Y = 0;
            var place = hero.Position + Vector3.Transform(new Vector3(aside.X, aside.Y, depth), hero.Rotation);
            // Must precede the count, which only an asteroid's end lowers; one counted but never
            // launched would take up room until FreeAll.
            if (GameController.GetAsteroidFromPool() is not { } asteroid) return;
            GlobalNbAsteroid++;
            asteroid.GetComponent<AsteroidScript>()!.Init(place);
            asteroid.SetActiveWithChildren(true);
        }
    }

    private void process_generator_ground(ref MyObject o)
    {
        if (!GameController.MustBeOnGround || o.Nb <= 0)
        {
            free_generator_ground(ref o);
            return;
        }
        // Outside its stretch the generator keeps its slot and its timer stands still.
        if (GameController.Heros_Progression < o.start_zone || GameController.Heros_Progression > o.end_zone) return;
        o.cptf += tf;
        if (o.cptf <= 60 || o.Spr != 0) return;
        o.cptf -= 60;
        // Here Nb is what remains, not a limit at a time. With 3, snowballs come after about 60,
        // 120 and 180 seconds within the stretch, and the next pass frees the slot.
        o.Nb--;
        GameController.InsertSnowBall();
    }
}
