/*
 * Starts, moves and draws the effects that consist of sprites. An insert method claims a slot of
 * List_Struct and fills in the fields that its kind needs; if there is no slot, the effect is left
 * out. The process method of the same kind then takes that slot through one step: it ages the
 * effect, draws it through cached_s and frees the slot at the end. Ages in cpt count 256ths of a
 * second, so shifts and limits on it stand for fixed times.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

// Effects made of sprites: fire, smoke, sparks, streams.
public sealed partial class StructManager
{
    /// <summary>How much light soot swallows: what stands behind it still shows.</summary>
    private const float Soot = 0.5f;

    /// <summary>What each particle of a beam covers of the picture at most in the plain look.</summary>
    private const float LargestParticle = 0.04f;

    private static readonly Color SceneFlash = new(0.1f, 0.05f, 0.03f);

    /// <summary>A ball of fire that flickers, drifts and shrinks.</summary>
    public void insert_explosion(Vector3 pos, float scale, Vector3 pas)
    {
        int s = request_struct();
        if (s == None) return;
        ref var o = ref List_Struct[s];
        o.type = StructType.TYPE_explosion;
        o.pos = pos;
        o.pas = pas;
        o.scale = new Vector3(scale * SeededRandom.Shared.Range(1, 1.5f));
        o.color = Color.White;
        o.angle = SeededRandom.Shared.Range(0, 360);
        o.cpt = 0;
        o.GraphicMode = EffectList.Shining;
        FlashScene();
    }

    /// <summary>A large explosion.</summary>
    public void insert_explosion2(Vector3 pos, float scale)
    {
        int s = request_struct();
        if (s == None) return;
        ref var o = ref List_Struct[s];
        o.type = StructType.TYPE_explosion2;
        o.pos = pos;
        o.scale = new Vector3(scale);
        o.color = Color.White;
        o.cpt = 0;
        o.GraphicMode = EffectList.Shining;
        FlashScene();
    }

    /// <param name="gravity">Speed upwards on the screen.</param>
    /// <param name="graphicmode">One of <see cref="EffectList"/>.</param>
    public void insert_smoke(Vector3 pos, float scale, Vector3 pas, float gravity, int graphicmode)
    {
        float size = scale * SeededRandom.Shared.Range(0.8f, 1);
        // The angle starts at 1 or more because process_smoke turns only puffs whose angle is
        // above 0.
        InsertPuff(pos, new Vector3(size, size, 1), pas, gravity, graphicmode, Color.White, Color.White, SeededRandom.Shared.Range(1, 361));
    }

    /// <summary>
    /// Width and height vary independently, and the angle of 0 keeps the puff from turning.
    /// </summary>
    public void insert_smoke_color(
        Vector3 pos, float scalex, float scaley, Vector3 pas, float gravity, int graphicmode, Color start, Color end)
    {
        var size = new Vector3(scalex * SeededRandom.Shared.Range(0.8f, 1), scaley * SeededRandom.Shared.Range(0.8f, 1), 1);
        InsertPuff(pos, size, pas, gravity, graphicmode, start, end, 0);
    }

    /// <param name="spr">The first of nb sprites of the effect atlas.</param>
    public void insert_impact(Vector3 pos, int spr, int nb, float scale, bool flip)
    {
        int s = request_struct();
        if (s == None) return;
        ref var o = ref List_Struct[s];
        o.type = StructType.TYPE_impact;
        o.pos = pos;
        // An impact doesn't move, so pas holds its size.
        o.pas = new Vector3(scale, scale, 1);
        o.color = Color.White;
        o.cpt = 0;
        o.Spr = spr;
        o.Nb = nb;
        o.flipped = flip;
        o.GraphicMode = EffectList.Shining;
    }

    /// <summary>A stream of sprites between two points of an object.</summary>
    /// <returns>The number to switch and end it by, or -1.</returns>
    public int insert_particule(
        SceneObject t, Vector3 start, Vector3 end, int spr, float zoomstart, float zoomend, Color colorstart, Color colorend,
        float rotstart, float rotend, int nb, float speed)
    {
        int s = request_struct();
        if (s == None) return None;
        ref var o = ref List_Struct[s];
        o.type = StructType.TYPE_particule;
        o.Pt = t;
        (o.POffsetStart, o.POffsetEnd) = (start, end);
        (o.PZoomStart, o.PZoomEnd) = (zoomstart, zoomend);
        (o.PColorStart, o.PColorEnd) = (colorstart, colorend);
        (o.PRotateStart, o.PRotateEnd) = (rotstart, rotend);
        o.Pspr = spr;
        o.PNb = nb;
        o.PSpeed = speed;
        o.POnOff = true;
        o.cptf = 0;
        o.GraphicMode = EffectList.Shining;
        return s;
    }

    public void SetOnOffParticule(int s, bool OnOff)
    {
        // Negative numbers are passed over, so the result of insert_particule can be used even
        // when there was no room.
        if (s >= 0) List_Struct[s].POnOff = OnOff;
    }

    /// <summary>It ends when it is due next.</summary>
    public void KillParticule(int s)
    {
        // Only the carrier is dropped here. process_particule finds it missing and frees the slot,
        // and as it looks for the carrier before the switch, a stream that is off ends too.
        if (s >= 0) List_Struct[s].Pt = null;
    }

    /// <summary>
    /// Like its siblings it gives the slot back by its own index. The process methods do this last
    /// or return right after it, since the slot is then no longer theirs.
    /// </summary>
    public void free_explosion(ref MyObject o) => free_struct(o.index);

    public void free_explosion2(ref MyObject o) => free_struct(o.index);

    public void free_smoke(ref MyObject o) => free_struct(o.index);

    public void free_impact(ref MyObject o) => free_struct(o.index);

    public void free_particule(ref MyObject o) => free_struct(o.index);

    /// <summary>
    /// The sky's light adds up over explosions that come together, while bloom stops at 1: 0.5
    /// becomes 0.6, and 0.95 becomes 1.
    /// </summary>
    private static void FlashScene()
    {
        GameController.SkySphereAjoutColor += SceneFlash;
        GameController.GCO.CurrentBloomIntensity = MathF.Min(GameController.GCO.CurrentBloomIntensity + 0.1f, 1);
    }

    private void InsertPuff(Vector3 pos, Vector3 size, Vector3 pas, float gravity, int graphicmode, Color start, Color end, float angle)
    {
        // In scripted shots smoke would stand before the camera.
        if (GameController.TheCameraScript.JumpInProgress) return;
        int s = request_struct();
        if (s == None) return;
        ref var o = ref List_Struct[s];
        o.type = StructType.TYPE_smoke;
        o.pos = pos;
        o.pas = pas;
        o.gravity = gravity;
        o.scale = size;
        (o.PColorStart, o.PColorEnd) = (start, end);
        // The colour needs no start value, as process_smoke works it out from both ends before it
        // draws.
        o.angle = angle;
        o.cpt = 0;
        o.GraphicMode = graphicmode;
    }

    private void process_explosion(ref MyObject o)
    {
        // Each picture stays for 32 counts, an eighth of a second: 0 to 31 show the first, 32 to
        // 63 the second, 64 to 95 the third, and 96 the first again. While the first shows, the
        // angle is drawn anew in every step.
        int image = (o.cpt >> 5) % 3;
        if (image == 0) o.angle = SeededRandom.Shared.Range(0, 360);
        o.pos += o.pas * tf;
        bool shown = PutPuff(o, o.color, o.angle, (int)EnumSprite.SPR.SPR_EXPLO + image);
        o.cpt += ti;
        // Shrinks by step and not by time: after 50 steps about 36 percent of the size is left.
        o.scale *= 0.98f;
        // White loses its whole brightness in one second, which ends the explosion below; alpha
        // stays.
        o.color = new Color(o.color.R - tf, o.color.G - tf, o.color.B - tf, o.color.A);
        if (!shown || o.color.G < 0) free_explosion(ref o);
    }

    private void process_explosion2(ref MyObject o)
    {
        // Thirteen pictures of 16 counts each make 208, about 0.8 seconds. The age is tested
        // first, so that no sprite beyond the thirteenth is drawn.
        if (o.cpt >= 208 || !PutPuff(o, o.color, 0, (int)EnumSprite.SPR.SPR_EXPLO2 + (o.cpt >> 4)))
        {
            free_explosion2(ref o);
            return;
        }
        o.cpt += ti;
    }

    private void process_smoke(ref MyObject o)
    {
        // The limit keeps the picture number below from falling under 0, and a scripted shot also
        // ends puffs that are already there.
        if (o.cpt >= 512 || GameController.TheCameraScript.JumpInProgress)
        {
            free_smoke(ref o);
            return;
        }
        // Runs from 1 down to 0 at count 460, about 1.8 seconds, where the puff ends. It both
        // mixes the colours and dims the result: at 230 the puff has the middle colour at half
        // strength.
        float left = MathF.Max(0, 1 - o.cpt / 460f);
        if (o.angle > 0) o.angle += 30 * tf;
        o.color = Color.Lerp(o.PColorEnd, o.PColorStart, left) * left;
        // The last of its eight pictures shows it thickest.
        var color = o.GraphicMode == EffectList.Darkening ? o.color * Soot : o.color;
        int sprite = (int)EnumSprite.SPR.SPR_SMOKE + 7 - (o.cpt >> 6);
        bool shown = PutPuff(o, color, o.angle, sprite);
        o.pos += o.pas * tf;
        Rise(ref o);
        o.cpt += ti;
        if (!shown || left == 0) free_smoke(ref o);
    }

    private void process_impact(ref MyObject o)
    {
        // Ages before the test, so the picture number stays below Nb: with 4 pictures the last
        // count drawn is 63, which gives number 3, and 64 ends it.
        o.cpt += ti;
        if (o.cpt >= 16 * o.Nb)
        {
            free_impact(ref o);
            return;
        }
        SelectList(o.GraphicMode);
        int sprite = o.Spr + (o.cpt >> 4);
        // A copy, because LeftOfFlash may change the size, and the stored one must serve the next
        // step.
        var size = o.pas;
        var color = o.color * (cached_s?.LeftOfFlash(o.pos, ref size, sprite) ?? 1);
        if (o.flipped) cached_s?.Insert3DSpriteFlipped(o.pos, size, color, sprite);
        else cached_s?.Insert3DSprite(o.pos, size, color, sprite);
    }

    private void process_particule(ref MyObject o)
    {
        if (o.Pt is not { IsAlive: true } carrier)
        {
            free_particule(ref o);
            return;
        }
        // A stream that is off keeps its slot and its phase, and goes on from there.
        if (!o.POnOff) return;
        // Both ends are worked out anew in each step, so the stream follows its carrier.
        var a = carrier.TransformPoint(o.POffsetStart);
        var b = carrier.TransformPoint(o.POffsetEnd);
        // The sprites stand 1/PNb of the way apart, shifted by the phase, and wrap round past the
        // end. With 4 of them and a phase of 0.5 they lie at 0.5, 0.75, 1 and 0.25.
        float c = o.cptf;
        for (int i = 0; i < o.PNb; i++)
        {
            float u = Math.Clamp(c, 0, 1);
            float size = o.PZoomStart + (o.PZoomEnd - o.PZoomStart) * u;
            float turn = o.PRotateStart + (o.PRotateEnd - o.PRotateStart) * u;
            var place = Vector3.Lerp(a, b, u);
            // Where the beam goes past the camera, it would fill the picture several times.
            size = cached_s?.AtMostWhenPlain(LargestParticle, place, size, o.Pspr) ?? size;
            Put(o, place, new Vector3(size), Color.Lerp(o.PColorStart, o.PColorEnd, u), turn, o.Pspr);
            c += 1f / o.PNb;
            if (c > 1) c--;
        }
        o.cptf += tfr * o.PSpeed;
        // Keeps the phase from 0 up to 1, for negative speeds as well: -0.1 becomes 0.9.
        o.cptf -= MathF.Floor(o.cptf);
    }

    /// <returns>False if it lies behind the camera or there is no more room for sprites.</returns>
    private bool Put(in MyObject o, Vector3 place, Vector3 size, Color color, float turn, int sprite)
    {
        SelectList(o.GraphicMode);
        // Without a renderer this counts as drawn, so that effects live out their time instead of
        // ending at once.
        return cached_s == null || cached_s.Insert3DSpriteOverGround(place, size, color, turn, sprite);
    }

    /// <summary>Fire and smoke fade where they would hide all the rest.</summary>
    private bool PutPuff(in MyObject o, Color color, float turn, int sprite)
    {
        // Works on a copy, or the changes of LeftOfPuff would pile up in the effect from step to
        // step.
        var size = o.scale;
        color *= cached_s?.LeftOfPuff(o.pos, ref size, sprite) ?? 1;
        return Put(o, o.pos, size, color, turn, sprite);
    }

    private void SelectList(int list)
    {
        // Skips the switch if the list is already chosen. This holds only while last_spr_index
        // matches the renderer, so whoever sets its list in another way must keep the two in step.
        if (cached_s == null || list == last_spr_index) return;
        cached_s.renderParamsIdx = last_spr_index = list;
    }

    /// <summary>
    /// Gravity is a steady speed here and doesn't build up; upright turns it from the world's y
    /// axis to the direction that counts as up.
    /// </summary>
    private void Rise(ref MyObject o) => o.pos += Vector3.Transform(new Vector3(0, o.gravity * tf, 0), upright);
}
