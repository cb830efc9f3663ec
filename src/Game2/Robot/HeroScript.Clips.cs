/*
 * Names the robot's animation clips, sets how each plays, and starts them. SetUpClips has to run
 * before the first start: it looks up each row of Clips in anime and writes wrap mode and speed
 * onto the clip it finds. The starters then only hand a name to anime, either faded in, queued, or
 * without a fade through Cut and Restart. They leave the robot's state alone, so a caller such as
 * TakeDamage sets PlayerState itself beside the call.
 */
using Tarvik.Engine;

namespace Tarvik;

// The robot's clips and the one way in which each is started.
public sealed partial class HeroScript
{
    /// <summary>
    /// The string is what counts, not the constant's name: it must match a clip in anime exactly,
    /// or SetUpClips throws. A new name also needs a row in Clips, for without one it is neither
    /// checked nor given a wrap mode and speed.
    /// </summary>
    public const string ANIME_fly = "flying";
    public const string ANIME_death = "death1";
    public const string ANIME_arrival = "arrival";
    /// <summary>
    /// Private because SaluteHere is its way in from outside; its row in Clips has the same wrap
    /// and speed as the arrival.
    /// </summary>
    private const string Salute = "salute";
    public const string ANIME_flipl = "flipL";
    public const string ANIME_flipr = "flipR";
    public const string ANIME_communication = "communication";
    public const string ANIME_shoot = "shoot";
    public const string ANIME_impactc = "impactC";
    public const string ANIME_impactl = "impactL";
    public const string ANIME_impactr = "impactR";
    public const string ANIME_impactbig = "big impact";
    public const string ANIME_static1 = "wait";
    public const string ANIME_static2 = "wait2";
    public const string ANIME_static_fight = "idle fight";
    public const string ANIME_run = "run";
    public const string ANIME_marche = "walkF";
    public const string ANIME_marche_arriere = "walkB";
    public const string ANIME_landing = "landing";
    public const string ANIME_takeoff = "take off";
    public const string ANIME_endrun = "endRun2";
    public const string ANIME_releve = "getUp2";
    /// <summary>
    /// Loops at half speed, while the shot in flight plays once at speed 4. It therefore goes on
    /// until another clip is started.
    /// </summary>
    public const string ANIME_shoot_ground = "shootL_Gr2";
    public const string ANIME_ramasse_bidon = "takeBarrel";
    public const string ANIME_static_bidon = "waitBarrel";
    public const string ANIME_marche_bidon = "walkBarrel";
    public const string ANIME_lance_bidon = "throwBarrel";
    public const string ANIME_impactc_ground = "impactC_Gr";
    public const string ANIME_impactl_ground = "impactL_Gr";
    public const string ANIME_impactr_ground = "impactR_Gr";
    public const string ANIME_impactbig_ground = "big impact_Gr2";
    public const string ANIME_punch1 = "punch";
    public const string ANIME_punch2 = "punch2";
    public const string ANIME_punch3 = "punch3";
    public const string ANIME_kick1 = "kick";
    public const string ANIME_kick2 = "kick2";
    public const string ANIME_kick3 = "kick3";
    /// <summary>
    /// The first three blows of this series are ClampForever in Clips and hold their last pose
    /// until the next blow fades in; the fourth is Once and closes the series.
    /// </summary>
    public const string ANIME_punch1b = "combo1 head";
    public const string ANIME_punch2b = "combo2 punch";
    public const string ANIME_punch3b = "combo3 upper";
    public const string ANIME_punch4b = "combo4 swing";
    public const string ANIME_charge = "winner2";
    public const string ANIME_spin = "spin";
    public const string ANIME_run_punch = "rush";
    public const string ANIME_ride_bike = "hop on";
    public const string ANIME_static_bike = "ride";
    public const string ANIME_static_skate = "skate idle";
    public const string ANIME_shoot_skate = "skate shoot";
    public const string ANIME_choc_skate = "skate hit";

    /// <summary>How each clip plays. Where its end ends a state, its length is part of the game.</summary>
    public static readonly (string Name, WrapMode Wrap, float Speed)[] Clips =
    [
        (ANIME_fly, WrapMode.Loop, 1.5f),
        (ANIME_death, WrapMode.Once, 1),
        (ANIME_arrival, WrapMode.Once, 0.3f),
        (Salute, WrapMode.Once, 0.3f),
        (ANIME_flipl, WrapMode.Once, 1.5f),
        (ANIME_flipr, WrapMode.Once, 1.5f),
        (ANIME_communication, WrapMode.Once, 0.9f),
        (ANIME_shoot, WrapMode.Once, 4),
        (ANIME_impactc, WrapMode.Once, 2),
        (ANIME_impactl, WrapMode.Once, 2),
        (ANIME_impactr, WrapMode.Once, 2),
        (ANIME_impactbig, WrapMode.Once, 2),
        (ANIME_static1, WrapMode.Loop, 1.5f),
        (ANIME_static2, WrapMode.Loop, 1.5f),
        (ANIME_static_fight, WrapMode.Loop, 2),
        (ANIME_run, WrapMode.Loop, 1.5f),
        (ANIME_marche, WrapMode.Loop, 1.5f),
        (ANIME_marche_arriere, WrapMode.Loop, 1.5f),
        (ANIME_landing, WrapMode.Once, 0.4f),
        (ANIME_takeoff, WrapMode.Once, 1),
        (ANIME_endrun, WrapMode.Once, 3),
        (ANIME_releve, WrapMode.PingPong, 3),
        (ANIME_shoot_ground, WrapMode.Loop, 0.5f),
        (ANIME_ramasse_bidon, WrapMode.Once, 2),
        (ANIME_static_bidon, WrapMode.Loop, 1.2f),
        (ANIME_marche_bidon, WrapMode.Loop, 1.5f),
        (ANIME_lance_bidon, WrapMode.Once, 2),
        (ANIME_impactc_ground, WrapMode.Once, 1.5f),
        (ANIME_impactl_ground, WrapMode.Once, 1.5f),
        (ANIME_impactr_ground, WrapMode.Once, 1.5f),
        (ANIME_impactbig_ground, WrapMode.Once, 1.5f),
        (ANIME_punch1, WrapMode.Once, 1.5f),
        (ANIME_punch2, WrapMode.Once, 1.5f),
        (ANIME_punch3, WrapMode.Once, 1.5f),
        (ANIME_kick1, WrapMode.Once, 2),
        (ANIME_kick2, WrapMode.Once, 2),
        (ANIME_kick3, WrapMode.Once, 2),
        (ANIME_punch1b, WrapMode.ClampForever, 2.5f),
        (ANIME_punch2b, WrapMode.ClampForever, 1),
        (ANIME_punch3b, WrapMode.ClampForever, 1.5f),
        (ANIME_punch4b, WrapMode.Once, 1.5f),
        (ANIME_charge, WrapMode.PingPong, 1.3f),
        (ANIME_spin, WrapMode.Once, 2),
        (ANIME_run_punch, WrapMode.ClampForever, 1),
        (ANIME_ride_bike, WrapMode.ClampForever, 1),
        (ANIME_static_bike, WrapMode.ClampForever, 1),
        (ANIME_static_skate, WrapMode.Loop, 1),
        (ANIME_shoot_skate, WrapMode.ClampForever, 1),
        (ANIME_choc_skate, WrapMode.ClampForever, 1),
    ];

    /// <summary>
    /// Needs anime to be there already. Speed divides the playing time: a clip of one second takes
    /// a quarter of a second at speed 4 and over three seconds at 0.3, so changing a speed also
    /// changes how long a state lasts that waits for the clip's end.
    /// </summary>
    private void SetUpClips()
    {
        // Rows are applied in order, so if a name stood in the table twice, the later row would
        // win.
        foreach (var (name, wrap, speed) in Clips)
        {
            // A state whose clip were missing would never end.
            var clip = anime[name] ?? throw Missing($"clip \"{name}\"");
            // Wrap and speed stay on the clip itself, which is why the starters below pass
            // neither.
            clip.Wrap = wrap;
            clip.Speed = speed;
        }
    }

    /// <summary>
    /// For the first blow of a series, which must begin at once and not blend with what went
    /// before. punch1, punch1b and kick1 come through here; the blows after them fade in.
    /// </summary>
    private void Restart(string clip)
    {
        // The order matters: Stop ends whatever plays, even the same blow struck a moment ago, and
        // Sample brings the pose up to date with that before the new clip begins.
        anime.Stop();
        anime.Sample();
        anime.Play(clip);
    }

    /// <summary>
    /// A hard change without a fade, like Restart but without sampling the pose in between.
    /// </summary>
    private void Cut(string clip)
    {
        anime.Stop();
        anime.Play(clip);
    }

    // ---------- in flight ----------

    public void heros_animation_flying() => anime.CrossFade(ANIME_fly, 0.05f);

    public void heros_animation_flip_left() => anime.CrossFade(ANIME_flipl, 0.05f);

    public void heros_animation_flip_right() => anime.CrossFade(ANIME_flipr, 0.05f);

    /// <summary>
    /// Started by a plain Play, without a fade and without stopping anything first.
    /// </summary>
    public void heros_animation_introduction() => anime.Play(ANIME_communication);

    public void heros_animation_shoot() => anime.CrossFade(ANIME_shoot, 0.025f);

    /// <summary>
    /// The middle hit in the air: TakeDamage picks it when the blow lies no more than 8 to either
    /// side, and BounceOff uses it whatever the side.
    /// </summary>
    public void heros_animation_impact() => anime.CrossFade(ANIME_impactc, 0.025f);

    /// <summary>
    /// For a light hit in the air more than 8 to the robot's left; the right has its own below.
    /// </summary>
    public void heros_animation_impactL() => anime.CrossFade(ANIME_impactl, 0.025f);

    public void heros_animation_impactR() => anime.CrossFade(ANIME_impactr, 0.025f);

    /// <summary>
    /// For a hit in the air that throws the robot; the fade is about half that of the light hits,
    /// so the blow shows sooner.
    /// </summary>
    public void heros_animation_impactBig() => anime.CrossFade(ANIME_impactbig, 0.012f);

    public void heros_animation_arrival() => anime.CrossFade(ANIME_arrival, 0.012f);

    /// <summary>The same where it is, for a camera that comes to it.</summary>
    public void SaluteHere() => anime.CrossFade(Salute, 0.012f);

    /// <summary>
    /// Shared by both ways to die, DeadRobot and RunOutOfTime.
    /// </summary>
    public void heros_animation_dead() => anime.CrossFade(ANIME_death, 0.012f);

    // ---------- on foot ----------

    public void heros_animation_static1() => anime.CrossFade(ANIME_static1, 0.5f);

    public void heros_animation_static2() => anime.CrossFade(ANIME_static2, 0.5f);

    public void heros_animation_static_punch() => anime.CrossFade(ANIME_static_fight, 0.1f);

    /// <summary>
    /// The same waiting clip as heros_animation_static1, but faded in over 0.1 instead of 0.5.
    /// </summary>
    public void heros_animation_static1_fast() => anime.CrossFade(ANIME_static1, 0.1f);

    public void heros_animation_static2_fast() => anime.CrossFade(ANIME_static2, 0.1f);

    /// <summary>
    /// No fade at all, for a pose that has to be there at once.
    /// </summary>
    public void heros_animation_static1_fast_cut() => Cut(ANIME_static1);

    public void heros_animation_static2_fast_cut() => Cut(ANIME_static2);

    /// <summary>
    /// Waits its turn behind the clip now playing, so that clip should be one that ends; behind a
    /// looping one the turn would not come.
    /// </summary>
    public void heros_animation_static1_queued() => anime.QueueCrossFade(ANIME_static1, 0.2f);

    public void heros_animation_static2_queued() => anime.QueueCrossFade(ANIME_static2, 0.2f);

    /// <summary>
    /// Fades five times as long as the other queued starts, 1 against 0.2, so the robot settles
    /// slowly out of the landing.
    /// </summary>
    public void heros_animation_static_after_landing_queued() => anime.QueueCrossFade(ANIME_static1, 1);

    public void heros_animation_run() => anime.CrossFade(ANIME_run, 0.2f);

    public void heros_animation_marche() => anime.CrossFade(ANIME_marche, 0.2f);

    public void heros_animation_marche_arriere() => anime.CrossFade(ANIME_marche_arriere, 0.2f);

    public void heros_animation_endrun() => anime.CrossFade(ANIME_endrun, 0.1f);

    public void heros_animation_landing() => anime.CrossFade(ANIME_landing, 0.012f);

    public void heros_animation_takeoff() => anime.CrossFade(ANIME_takeoff, 0.012f);

    /// <summary>
    /// This clip is PingPong, so it runs back and forth until another clip takes over.
    /// </summary>
    public void heros_animation_releve() => anime.CrossFade(ANIME_releve, 0.2f);

    public void heros_animation_shoot_ground() => anime.CrossFade(ANIME_shoot_ground, 0.025f);

    /// <summary>
    /// The three light hits on foot are chosen by side just as in flight, with the same limits of
    /// 8.
    /// </summary>
    public void heros_animation_impact_GROUND() => anime.CrossFade(ANIME_impactc_ground, 0.025f);

    public void heros_animation_impactL_GROUND() => anime.CrossFade(ANIME_impactl_ground, 0.025f);

    public void heros_animation_impactR_GROUND() => anime.CrossFade(ANIME_impactr_ground, 0.025f);

    /// <summary>
    /// Goes with ETAT_ROBOT_CHOC_FLAMME_GROUND, when a hit throws the robot while it is on foot.
    /// </summary>
    public void heros_animation_impactBig_GROUND() => anime.CrossFade(ANIME_impactbig_ground, 0.012f);

    /// <summary>
    /// PingPong as well, so charging can last as long as needed and ends when another clip is
    /// started.
    /// </summary>
    public void heros_animation_charge() => anime.CrossFade(ANIME_charge, 0.1f);

    // ---------- blows ----------

    public void heros_animation_punch1() => Restart(ANIME_punch1);

    /// <summary>
    /// Blends out of the first punch over 0.3, where the kicks take 0.1.
    /// </summary>
    public void heros_animation_punch2() => anime.CrossFade(ANIME_punch2, 0.3f);

    public void heros_animation_punch3() => anime.CrossFade(ANIME_punch3, 0.3f);

    public void heros_animation_punch1b() => Restart(ANIME_punch1b);

    public void heros_animation_punch2b() => anime.CrossFade(ANIME_punch2b, 0.05f);

    public void heros_animation_punch3b() => anime.CrossFade(ANIME_punch3b, 0.1f);

    public void heros_animation_punch4b() => anime.CrossFade(ANIME_punch4b, 0.1f);

    public void heros_animation_kick1() => Restart(ANIME_kick1);

    public void heros_animation_kick2() => anime.CrossFade(ANIME_kick2, 0.1f);

    public void heros_animation_kick3() => anime.CrossFade(ANIME_kick3, 0.1f);

    /// <summary>
    /// Holds its last pose when done, so the caller has to start whatever comes next.
    /// </summary>
    public void heros_animation_run_punch() => anime.CrossFade(ANIME_run_punch, 0.1f);

    // ---------- riding ----------

    public void heros_animation_ride_bike() => anime.CrossFade(ANIME_ride_bike, 0.1f);

    /// <summary>
    /// ClampForever, unlike the waiting clip on the skateboard, which loops.
    /// </summary>
    public void heros_animation_static_bike() => anime.CrossFade(ANIME_static_bike, 0.1f);

    public void heros_animation_static_skate() => anime.CrossFade(ANIME_static_skate, 0.5f);

    /// <summary>
    /// Both this and the shot on the skateboard hold their last pose; the robot returns to its idle
    /// ride only when that is started again.
    /// </summary>
    public void heros_animation_choc_skate() => anime.CrossFade(ANIME_choc_skate, 0.012f);

    public void heros_animation_shoot_skate() => anime.CrossFade(ANIME_shoot_skate, 0.025f);

    // ---------- with a barrel ----------

    public void heros_animation_ramasse_bidon() => anime.CrossFade(ANIME_ramasse_bidon, 0.2f);

    public void heros_animation_static_bidon() => anime.CrossFade(ANIME_static_bidon, 0.5f);

    /// <summary>
    /// Walking and waiting with the barrel loop, while picking it up and throwing it play once.
    /// </summary>
    public void heros_animation_marche_bidon() => anime.CrossFade(ANIME_marche_bidon, 0.2f);

    public void heros_animation_lance_bidon() => anime.CrossFade(ANIME_lance_bidon, 0.2f);
}
