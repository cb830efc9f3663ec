/*
 * Builds a level from its Tarvik1Level record. The init_level methods each hand one record to
 * Build, which lets Check refuse data that a running script would trip over and then has BuildAll
 * install things in a fixed order: robot, room and sky, course files, rays, start values, minions
 * and bosses, fixtures, and lastly light, music and camera. Nothing is returned: the result lies
 * in the static state of the Tvk1 classes, GV, RenderSettings and the controller. Bad content ends
 * the build with an exception.
 */
using System.Numerics;
using Tarvik.Content;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>The making of the six levels. Places are in the course files' units: hundredths of a unit, y down.</summary>
public static partial class Tarvik1PlayScript
{
    /// <summary>
    /// The three course loaders get this factor, so 250 in a file becomes 2.5 units. Landmarks and
    /// fixtures are passed on without it.
    /// </summary>
    private const float FileScale = 0.01f;

    /// <summary>Figures of the bosses, by the numbers of their introductions.</summary>
    internal static readonly string[] BossTemplates = ["boss1prefab", "boss2prefab", "boss3prefab", "boss4prefab", "boss6prefab"];

    private static Tarvik1GameController Scene => Tarvik1GameController.GCO;

    // The names by which others build a level.

    public static void init_level1() => Build(CityLevel.Level);

    public static void init_level2() => Build(ForestLevel.Level);

    public static void init_level3() => Build(SanctuaryLevel.Level);

    public static void init_level4() => Build(CanyonLevel.Level);

    public static void init_level5() => Build(SeaLevel.Level);

    public static void init_level6() => Build(FortressLevel.Level);

    /// <exception cref="ContentException">Something that the level names is missing or can't be.</exception>
    internal static void Build(Tarvik1Level level)
    {
        // Outside the try: what Check throws already names its place, and its complaint about
        // GV.Minions.cs must not be pinned on the level's file.
        Check(level);
        try
        {
            BuildAll(level);
        }
        catch (ContentException e)
        {
            throw level.File.Slip(e);
        }
    }

    /// <summary>Finds what a script would wait for in silence.</summary>
    private static void Check(Tarvik1Level level)
    {
        // BuildAll hands the kinds on by index, 0 to 3, so a shorter array would break there and a
        // fifth kind would be dropped without a word.
        if (level.Minions.Length != 4)
            throw level.File.Slip(nameof(level.Minions), "", $"Minions are {level.Minions.Length} kinds, not four.");
        for (int i = 0; i < GV.Minions.Length; i++)
        {
            // Kind k is taken to be entry k - 1. With numbers 1, 3, 2 the range test below would
            // pass kind 2, though the second entry is number 3.
            if (GV.Minions[i].Number != i + 1)
            {
                throw new ContentException(
                    $"GV.Minions.cs: entry {i + 1} has number {GV.Minions[i].Number}. Minions are numbered in their order.");
            }
        }
        foreach (int kind in level.Minions)
        {
            if (kind < 1 || kind > GV.Minions.Length)
                throw level.File.Slip(nameof(level.Minions), kind, $"Minions has kind {kind}, which has no entry in GV.Minions.cs.");
        }
        if (level.Boss is { Template: var figure } && !BossTemplates.Contains(figure))
            throw level.File.Slip(nameof(level.Boss), figure, $"Boss is \"{figure}\", which no boss is.");
        foreach (var air in level.Air)
        {
            // Both ends belong to the stretch, so 0 to 99 covers the whole course and 40 to 40 is
            // one percent.
            if (air.From < 0 || air.From > air.To || air.To >= 100)
            {
                throw level.File.Slip(
                    nameof(level.Air), $"{air.From}, {air.To}",
                    $"Air lies from {air.From} to {air.To}, and a course has percents from 0 to 99.");
            }
        }
        // It would have the air of the level played before.
        int bare = Enumerable.Range(0, 100)
            .FirstOrDefault(percent => !Array.Exists(level.Air, air => percent >= air.From && percent <= air.To), -1);
        // -1 means that all hundred percents are covered; overlaps are let through. With air from
        // 0 to 40 and from 42 to 99, bare is 41 and Slip gets 40, the last percent before the gap.
        if (bare >= 0) throw level.File.Slip(nameof(level.Air), bare - 1, $"Air leaves out percent {bare} of the course.");
        foreach (var step in level.Script)
        {
            if (step.From >= 100)
                throw level.File.Slip(step.Line, $"This step waits for {step.From} percent of the course, which it never has.");
            if (step.Minions > Tvk1Dynamic.SbireCount)
            {
                throw level.File.Slip(
                    step.Line, $"This step wants {step.Minions} minions at once, and there are only {Tvk1Dynamic.SbireCount}.");
            }
            // When no kind is out of range, Find gives a default, which the pattern doesn't match.
            // A step without a volley searches an empty array.
            if (Array.Find(step.Volley ?? [], static pickUp => pickUp.Kind is < GV.BONUS_energie or > GV.BONUS_booster) is { Kind: not 0 } unknown)
                throw level.File.Slip(step.Line, $"This step places pick-ups of kind {unknown.Kind}, which there isn't.");
            // Comes before the figure is looked up by the same number in BossTemplates, where
            // place 4 holds boss6prefab.
            if (step.Introduction is { } boss && Tvk1Tableau.BossName(boss) == null)
                throw level.File.Slip(step.Line, $"This step introduces boss {boss}, who has no name.");
            if (step.Do == Tvk1Atmos.MBOSS && !level.HasMidBoss)
            {
                throw level.File.Slip(
                    step.Line, $"This step calls the power units, and without {nameof(level.HasMidBoss)} there are none.");
            }
            // The boss would fight in another one's body, and miss the parts that it aims with.
            if (step.Introduction is { } who && level.Boss?.Template != BossTemplates[who])
                throw level.File.Slip(step.Line, $"This step introduces boss {who}, whose figure is \"{BossTemplates[who]}\", but Boss has {(level.Boss == null ? "none" : $"\"{level.Boss.Template}\"")}.");
        }
    }

    private static void BuildAll(Tarvik1Level level)
    {
        Tvk1Heros.installe_heros();
        Tvk1Dynamic.install_room(level.Room);
        // The sound hangs on the room's object, so install_room has to come first. Pause and
        // volume are passed as functions, so they are read when called and not fixed while the
        // level is built.
        Tvk1Dynamic.DynamicObject[Tvk1Dynamic.dyn_ROOM]!.AddComponent(new PlaceSound
        {
            Beds = [new(level.Sound)],
            IsPaused = static () => GV.IsPaused,
            Option = static () => GV.Operator_SFX_Volume,
        });
        if (level.Sky != null) Tvk1Dynamic.install_sky(level.Sky);
        installe_global_graphic(0);

        // FileOf finds the bytes by reflection, in a public controller field named after course
        // and kind: a course X needs X_pth, X_sph and X_zon. A missing or null field ends the
        // build.
        Tvk1Zonex.Install_Path(FileOf(level.Course, "pth"), FileScale);
        Tvk1Collisio.installe_sphere_decor(FileOf(level.Course, "sph"), FileScale);
        Tvk1Zonex.installe_zonex(FileOf(level.Course, "zon"), FileScale);
        foreach (var bar in level.Course.Landmarks)
            Tvk1Collisio.installe_custom_sphere_decor(bar.From.X, bar.From.Y, bar.From.Z, bar.To.X, bar.To.Y, bar.To.Z, 8, bar.Radius + 8);

        if (level.ForestRays.Length + level.WaterRays.Length > 0) Tvk1Dynamic.pre_install_raylight();
        foreach (var ray in level.ForestRays) Tvk1Dynamic.insert_raylight(ray.X, ray.Y, 400, 400, 400, 50, 400, 2);
        foreach (var ray in level.WaterRays) Tvk1Dynamic.insert_raylight_water(ray.Z, ray.Height, ray.Height, 600, 200, ray.Length, 2);

        init_global_data(0);
        Tvk1Insert.init_liste_structure();
        Tvk1Heros.init_heros_debut_level(0);
        Tvk1Dynamic.pre_install_sbire(level.Minions[0], level.Minions[1], level.Minions[2], level.Minions[3]);
        if (level.Boss != null) Tvk1Dynamic.pre_install_boss(level.Boss.Template);
        if (level.HasMidBoss) Tvk1Dynamic.pre_install_mboss();

        if (level.HasLeaves) Tvk1Insert.insert_nid_feuille(23, 80, 30);
        if (level.HasSnow) LetItSnow();
        foreach (var fixture in level.Course.Fixtures) SetUp(fixture);
        RecordAir(level.Air);
        if (level.Ambient is { } grey) RenderSettings.Ambient = new Color(grey, grey, grey);

        Tvk1Heros.reset_joy();
        GV.Music_Level = level.Music;
        // A shift, not a place: it is added to where the camera stands after the steps above.
        Tvk1Camera.The_Camera.Pos_univers += new Vector3(-100, 100, 0);
        Scene.MainLight.Intensity = level.Sun;
        RenderSettings.Look = level.Look;
    }

    /// <summary>The course as the game reads it: pth is the rail, sph what one can hit, zon the ground.</summary>
    private static byte[] FileOf(Course course, string kind) =>
        (byte[]?)typeof(Tarvik1GameController).GetField($"{course.Name}_{kind}")?.GetValue(Scene)
            ?? throw new ContentException($"Tarvik1GameController.Assets.cs has no field \"{course.Name}_{kind}\".");

    /// <summary>Bosses and power units come when the level's script calls them.</summary>
    private static void SetUp(Fixture f)
    {
        if (f.Kind == FixtureKind.Car) Tvk1Insert.insert_car(f.Name, f.FileX, f.FileY, f.FileZ);
        // Subtracting the first kind of the stretch counts from 0: Turret is trap 0, and Gate
        // below is door 0. This relies on the order of FixtureKind. Kinds outside the tested
        // stretches insert nothing here.
        if (f.Kind is >= FixtureKind.Turret and <= FixtureKind.Slab)
            Tvk1Insert.insert_trap(f.Kind - FixtureKind.Turret, f.FileX, f.FileY, f.FileZ);
        if (f.Kind is >= FixtureKind.Gate and <= FixtureKind.Iris)
            Tvk1Insert.insert_door(f.Name, f.Kind - FixtureKind.Gate, f.FileX, f.FileY, f.FileZ);
    }

    private static void LetItSnow()
    {
        SnowSystem = Templates.Instantiate("Tvk1SnowPrefab")!;
        SnowMaterial.Color = Color.Black;
        // The last visit may have ended in the middle of the snow.
        GV.SnowIntensity = 0;
    }
}
