using System.Numerics;
using Tarvik.Engine;
using PHASE_GAME = Tarvik.Tarvik1GameController.PHASE_GAME;

namespace Tarvik.Driver;

/// <summary>In game one whatever can hurt is a body that its owner records in every step.</summary>
internal sealed class Game1Fairness : Fairness
{
    /// <summary>Steps for which a glow gathers before a shot, at most.</summary>
    private const int Glow = 40;

    private readonly Dictionary<GV.OBJET_COLLISION, Shot> there = [];
    private readonly List<GV.OBJET_COLLISION> gone = [];

    /// <summary>Where the columns of fire stand that run over the ground: what hurts climbs them again and again.</summary>
    private readonly Dictionary<GV.OBJET_COLLISION, Vector3> feet = [];

    /// <summary>Steps from a glow's end to the first fire, at most: one head of two may have been shot off.</summary>
    private const int Pause = 8;

    /// <summary>Half the height of a column of fire.</summary>
    private const float ColumnSize = 110;

    /// <summary>Half the size of a glow at scale 1.</summary>
    private const float GlowRadius = 9;

    /// <summary>The fires that gather before shots, as they were in the last step, and who is about to fire.</summary>
    private readonly Dictionary<GV.SPRITE_3D, (float Size, Vector3 Place, int Step, int Burning, ushort Qui, float Reach)> glows = [];

    /// <param name="Glow">What announced it.</param>
    /// <param name="Stream">When the first left of a stream of fire.</param>
    private readonly record struct Shot(int Since, GV.SPRITE_3D? Glow, int Stream);

    public override bool IsOver => Tarvik1GameController.ThePhaseGame == PHASE_GAME.PHASE_statrank;

    protected override string Where => $"{GV.The_Heros.Percent_Progression} per cent, step {Tvk1Atmos.Index}, {GV.The_Heros.playerState}";

    protected override void Watch()
    {
        if (Tarvik1GameController.ThePhaseGame != PHASE_GAME.PHASE_play || GV.Nb_Path == 0
            || GV.The_Heros.ox is not { IsAlive: true } robot)
        {
            StopIdling();
            return;
        }
        var eye = Tarvik1GameController.TheCamera;
        notice.Turn(eye, robot.Position);
        for (int s = Tvk1Insert.Debut_Struct_Utilise; s >= 0; s = Tvk1Insert.List_Struct[s].suivant)
            LookForGlow(Tvk1Insert.List_Struct[s].mystruct);
        foreach (var body in there.Keys)
        {
            if (!GV.Liste_Objet_Collision_Offensive.Contains(body)) gone.Add(body);
        }
        foreach (var body in gone) there.Remove(body);
        gone.Clear();
        foreach (var body in GV.Liste_Objet_Collision_Offensive)
        {
            if (body.Peut_Toucher_Heros == 0) continue;
            if (!there.ContainsKey(body))
            {
                there.Add(body, Fired(body));
                notice.Forget(body);
            }
            if (feet.TryGetValue(body, out var foot)) notice.Put(body, foot + new Vector3(0, ColumnSize, 0), ColumnSize);
            else notice.Put(body, body.Master_Collision_Sphere, body.Liste_Objet[0].Radius);
        }
        var heros = GV.The_Heros;
        LookAtEnergy(GV.The_Heros_Data.Energie);
        bool isFilm = heros.playerState > GV.EtatRobot.ETAT_ROBOT_CHOC_FLAMME
            || Tvk1Camera.The_Camera.Camera_Mode == Tvk1Camera.CAMERA_MODE_cinema;
        // The shield stands before the body.
        if (!isFilm && !IsHit(heros.Objet_Collision_Defensive_Shield, "shield")) IsHit(heros.Objet_Collision_Defensive, "body");
        CountIdle(isFilm, HasSomethingToDo(eye, robot.Position));
    }

    private void LookForGlow(object? record)
    {
        switch (record)
        {
            case Tvk1Insert.SBIRES_STRUCTURE minion:
                LookFor(minion.Gathering, minion.Objet_Collision_Defensive);
                break;
            case Tvk1Insert.TRAP_STRUCTURE { Objet_Collision_Fake: null, Objet_Collision_Defensive: { } turret } trap:
                LookFor(trap.Gathering, turret);
                break;
            // Jets spit fire in turns while the robot comes nearer, and a block shakes before it falls.
            case Tvk1Insert.TRAP_STRUCTURE trap when trap.sprite.n >= 0 || trap.Etat == 1:
                notice.Put(trap, trap.script.Object.Position, 40);
                break;
            case Tvk1Insert.LIGNE_EXPLOSION_STRUCTURE line:
                feet[line.Objet_Collision_Offensive] = line.pos;
                break;
            case Tvk1Insert.MBOSS_STRUCTURE group:
                foreach (var unit in group.Liste_MBOSS) LookFor(unit.Gathering, unit.Objet_Collision_Defensive);
                break;
            case Tvk1Insert.BOSS_STRUCTURE boss:
                // It hangs before the whole figure.
                LookFor(boss.Gathering, boss.Objet_Collision_Defensive, float.MaxValue);
                // It swings back for a blow.
                if (boss.Etat is >= GV.ETAT_BOSS_ATTACK1 and <= GV.ETAT_BOSS_ATTACK4) notice.Put(boss, boss.ox.Position, 60);
                break;
        }
    }

    /// <param name="reach">From it to the muzzle, at most.</param>
    private void LookFor(GV.SPRITE_3D glow, GV.OBJET_COLLISION shooter, float reach = 150)
    {
        // In every step in which it is drawn it grows, or at least moves on with whoever waits for a clear shot.
        bool isDrawn = glows.TryGetValue(glow, out var last) && (last.Size != glow.scale.X || last.Place != glow.pos_univers);
        // One that has only just begun tells of the next shot.
        bool burns = isDrawn && last.Step == Now - 1;
        glows[glow] = (glow.scale.X, glow.pos_univers, isDrawn ? Now : last.Step, burns ? Now : last.Burning, shooter.Qui, reach);
        if (isDrawn) notice.Put(glow, glow.pos_univers, GlowRadius * glow.scale.X);
    }

    /// <summary>What leaves right behind another one was announced with it.</summary>
    private Shot Fired(GV.OBJET_COLLISION body)
    {
        var muzzle = body.Master_Collision_Sphere;
        if ((GlowOf(body) ?? GlowAt(muzzle, body.Qui)) is { } glow) return new Shot(Now, glow, Now);
        foreach (var (other, shot) in there)
        {
            if (other.Qui == body.Qui && shot.Since > Now - 10 && Vector3.Distance(other.Master_Collision_Sphere, muzzle) < 100)
                return shot with { Since = Now };
        }
        return new Shot(Now, null, Now);
    }

    /// <summary>A beam hurts anywhere along its way from the first step on.</summary>
    private static GV.SPRITE_3D? GlowOf(GV.OBJET_COLLISION body)
    {
        for (int s = Tvk1Insert.Debut_Struct_Utilise; s >= 0; s = Tvk1Insert.List_Struct[s].suivant)
        {
            if (Tvk1Insert.List_Struct[s].mystruct is Tvk1Insert.LASER_SBIRE_STRUCTURE beam && beam.Liste_Collision.Contains(body))
                return beam.sbire.Gathering;
        }
        return null;
    }

    private GV.SPRITE_3D? GlowAt(Vector3 muzzle, ushort shooter)
    {
        GV.SPRITE_3D? nearest = null;
        float least = float.MaxValue;
        foreach (var (glow, last) in glows)
        {
            float far = Vector3.Distance(glow.pos_univers, muzzle);
            if (last.Qui != shooter || last.Burning < Now - Pause || far >= MathF.Min(least, last.Reach)) continue;
            least = far;
            nearest = glow;
        }
        return nearest;
    }

    private bool IsHit(GV.OBJET_COLLISION struck, string what)
    {
        if (struck.Flag_Collision == 0 || struck.Force == 0) return false;
        GV.OBJET_COLLISION? culprit = null;
        foreach (var body in GV.Liste_Objet_Collision_Offensive)
        {
            if (body.Liste_Objet.Exists(sphere => sphere.WorldPosSphere == struck.Collision_Sphere_Decor)) culprit = body;
        }
        float seen = 0, alive = 0;
        string owner = OwnerOf(culprit);
        if (culprit != null)
        {
            // The light of shots, of beams, of who rushes and of what gathers before a shot falls past the robot.
            seen = Seconds(
                culprit, 0, Notice.Span,
                owner.StartsWith("BALL") || owner.StartsWith("MISSILE") || owner.StartsWith("LASER") || owner.StartsWith("SBIRES"));
            if (there.TryGetValue(culprit, out var shot))
            {
                alive = (Now - shot.Since) / 60f;
                if (owner.StartsWith("TRAP") && Trap(culprit) is { } trap)
                    seen = MathF.Max(seen, Seconds(trap, 0, Notice.Span, shinesPastRobot: false));
                if (shot.Glow == null && owner.StartsWith("BOSS") && Boss is { } boss)
                    seen = MathF.Max(seen, Seconds(boss, 0, Notice.Span, shinesPastRobot: false, boss.ox));
                if (shot.Glow != null)
                    seen += (shot.Since - shot.Stream) / 60f + Seconds(shot.Glow, Now - shot.Stream, Glow, shinesPastRobot: true);
            }
        }
        Hit(
            $"{owner} on the {what}, force {struck.Force}", seen, alive, struck.Collision_Sphere_Decor, Tarvik1GameController.TheCamera,
            $"energy {GV.The_Heros_Data.Energie} + {GV.The_Heros_Data.Shield}");
        return true;
    }

    private float Seconds(object what, int ago, int steps, bool shinesPastRobot, SceneObject? body = null) =>
        notice.Seconds(what, body, GV.The_Heros.ox!, land: null, ago, steps, shinesThrough: false, shinesPastRobot);

    private static Tvk1Insert.TRAP_STRUCTURE? Trap(GV.OBJET_COLLISION body)
    {
        for (int s = Tvk1Insert.Debut_Struct_Utilise; s >= 0; s = Tvk1Insert.List_Struct[s].suivant)
        {
            if (Tvk1Insert.List_Struct[s].mystruct is Tvk1Insert.TRAP_STRUCTURE trap
                && (trap.Objet_Collision_Fake == body || trap.Objet_Collision_Offensive == body))
            {
                return trap;
            }
        }
        return null;
    }

    private static Tvk1Insert.BOSS_STRUCTURE? Boss
    {
        get
        {
            for (int s = Tvk1Insert.Debut_Struct_Utilise; s >= 0; s = Tvk1Insert.List_Struct[s].suivant)
            {
                if (Tvk1Insert.List_Struct[s].mystruct is Tvk1Insert.BOSS_STRUCTURE boss) return boss;
            }
            return null;
        }
    }

    private static string OwnerOf(GV.OBJET_COLLISION? body)
    {
        if (body == null) return "nobody";
        for (int s = Tvk1Insert.Debut_Struct_Utilise; s >= 0; s = Tvk1Insert.List_Struct[s].suivant)
        {
            var record = Tvk1Insert.List_Struct[s].mystruct;
            if (record == null) continue;
            foreach (var field in record.GetType().GetFields())
            {
                object? value = field.GetValue(record);
                if (value == body || value is GV.OBJET_COLLISION[] many && many.Contains(body))
                    return $"{record.GetType().Name} {(record is Tvk1Insert.LASER_SBIRE_STRUCTURE laser ? laser.Type : "")}";
            }
        }
        return $"somebody of {body.Qui}";
    }

    /// <summary>A target in range, something to take, or a shot on its way.</summary>
    private static bool HasSomethingToDo(SceneObject eye, Vector3 robot)
    {
        for (int i = 0; i < GV.Nb_Lock_Info; i++)
        {
            if (GV.Liste_Lock_Info[i].Can_Be_Locked == 1 && Sight.IsInView(eye, GV.Liste_Lock_Info[i].pos_univers)) return true;
        }
        foreach (var body in GV.Liste_Objet_Collision_Offensive)
        {
            if (body.Peut_Toucher_Heros == 1 && body.Master_Collision_Sphere.Z > robot.Z
                && Vector3.Distance(body.Master_Collision_Sphere, robot) < 500 && Sight.IsInView(eye, body.Master_Collision_Sphere))
            {
                return true;
            }
        }
        for (int s = Tvk1Insert.Debut_Struct_Utilise; s >= 0; s = Tvk1Insert.List_Struct[s].suivant)
        {
            if (Tvk1Insert.List_Struct[s].mystruct is Tvk1Insert.BONUS_STRUCTURE bonus && bonus.g is { IsAlive: true } thing
                && Sight.IsInView(eye, thing.Position))
            {
                return true;
            }
        }
        return false;
    }
}
