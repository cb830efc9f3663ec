/*
 * Adds clips to figures from tables keyed by the name of their manners. WithLeap works on a rig
 * and writes a new pose by the names of its parts, while Widen works on finished model data and
 * derives clips from those it holds. Each derived clip passes through Derive, which cuts and
 * retimes the source tracks, then mirrors them or turns the hips if asked. The source is looked up
 * by name, so the tables must agree with the clips that the figures' builders make.
 */
using System.Numerics;
using Tarvik.Content.Kit;
using Tarvik.Engine;

namespace Tarvik.Content.Game2.Enemies;

/// <summary>
/// Widens what a walker can do out of the motions that were made for it: a run from its walk, a blow from the other side,
/// a reel from the beginning of its fall.
/// </summary>
internal static class Repertoire
{
    /// <summary>Degrees by which the hips turn into a step aside, while the chest keeps looking ahead.</summary>
    private const float Aside = 62;

    /// <param name="Speed">Against the clip that it comes from; below 0 backwards.</param>
    /// <param name="To">Where it ends in that clip; 0 is its end.</param>
    private sealed record Derived(
        string Name, string Source, float Speed = 1, float From = 0, float To = 0, bool Mirrored = false, float Turn = 0,
        WrapMode? Wrap = null);

    /// <summary>
    /// The small helpers below fill in the usual recipes; entries written with new set their own
    /// speed and range. Every source must be a clip of the model itself, as one derived clip can't
    /// be made from another.
    /// </summary>
    private static readonly Dictionary<string, Derived[]> Motions = new()
    {
        ["Trooper"] =
        [
            Run("run fw", "walk fw"), Back("walk bw", "walk fw"), Left("strafe l", "walk fw"), Right("strafe r", "walk fw"), Reel("hit", "death1", .4f), Twin("death2", "death1"),
        ],
        ["Raptor"] =
        [
            Twin("idle2", "idle"), Run("run fw", "walk fw"), Back("walk bw", "walk fw"), Twin("shoot2", "shoot"), Twin("death2", "death1"),
        ],
        ["Crawler"] =
        [
            Twin("idle2", "idle"), Run("run fw", "walk fw"), Back("walk bw", "walk fw"), new("strafe l", "walk fw"), Twin("strafe r", "walk fw"),
            Reel("hit3", "death1", .3f), new("hit2", "death1", 1, 0, .35f), Twin("shoot2", "shoot"), Twin("death2", "death1"),
        ],
        ["Mech"] =
        [
            Run("run fw", "walk fw"), Back("walk bw", "walk fw"), Left("strafe l", "walk fw"), Right("strafe r", "walk fw"), Reel("hit3", "death1", .5f), Twin("death2", "death1"),
        ],
        ["Dog"] =
        [
            Run("run", "walk"), Reel("hit1", "death1", .25f), new("hit2", "shoot1", 1.5f, .6f, 1.8f, Wrap: WrapMode.Once), Twin("shoot2", "shoot1"), Twin("death2", "death1"),
        ],
        ["MechCity"] =
        [
            new("walk90R", "walk", .4f), Run("run", "walk"), Back("walkB", "walk"), Left("strafe2", "walk"), Right("strafe1", "walk"), Reel("hit1", "death1", .3f),
            new("shoot3", "shoot2"), Twin("death2", "death1"),
        ],
        ["MonsterTroll"] = [Run("run", "walk"), Reel("hit", "death1", .3f), Twin("shoot2", "shoot1"), Twin("death2", "death1")],
        ["Gargoyle"] = [Twin("idle2", "idle"), Run("run4leg", "walk"), Reel("scare", "death1", .3f), Twin("death2", "death1")],
        ["Chimera"] =
        [
            new("walk90L", "walk", .4f), Run("run", "walk"), Back("walkB", "walk"), Left("strafeL", "walk"), Right("strafeR", "walk"), Reel("hit3", "death3", .3f), new("death2", "death3", .8f),
        ],
        ["Wurm"] = [Twin("idle2", "idle"), Reel("hit1", "death", .3f), new("shoot3", "shoot", 1, 0, .8f, Wrap: WrapMode.Once), Twin("shoot2", "shoot")],
    };

    /// <summary>The clips in which figures hang in the air.</summary>
    private static readonly Dictionary<string, string> Leaps = new()
    {
        ["Trooper"] = "jump", ["Raptor"] = "jump", ["Mech"] = "eject", ["MechCity"] = "jump2", ["Gargoyle"] = "defence", ["Chimera"] = "jump2",
    };

    /// <summary>Legs drawn up, arms thrown out.</summary>
    public static Rig WithLeap(Rig rig, string manners)
    {
        // Manners without an entry, such as Crawler or Dog, get no leap and keep their rig as it
        // is.
        if (!Leaps.TryGetValue(manners, out string? clip)) return rig;
        var leap = new Pose { ["Bip01"] = new(-10, 0, 0) };
        foreach (var part in rig.Parts)
        {
            // A capital L anywhere in the name means left: "Bip01 L Thigh" gives -1, "Bip01 R
            // Thigh" gives 1. The right leg is then drawn up further than the left.
            float side = part.Name.Contains('L') ? -1 : 1;
            if (part.Name.EndsWith("Thigh", StringComparison.Ordinal)) leap[part.Name] = new(side > 0 ? -46 : -14, 0, side * 8);
            else if (part.Name.EndsWith("Calf", StringComparison.Ordinal)) leap[part.Name] = new(side > 0 ? 54 : 30, 0, 0);
            else if (part.Name.EndsWith("Foot", StringComparison.Ordinal)) leap[part.Name] = new(24, 0, 0);
            else if (part.Name.EndsWith("UpperArm", StringComparison.Ordinal)) leap[part.Name] = new(-34, 0, side * 58);
        }
        // The clip starts from an empty pose, reaches the leap after .25 seconds and holds it to
        // the end.
        rig.Clip(clip, WrapMode.Once, (0, []), (.25f, leap), (.8f, leap));
        return rig;
    }

    /// <summary>
    /// Returns a copy of the model with the derived clips after its own. An empty name returns the
    /// model itself, while any other name without an entry in Motions throws.
    /// </summary>
    public static ModelData Widen(ModelData model, string manners) =>
        manners == "" ? model : model with { Clips = [.. model.Clips, .. Motions[manners].Select(w => Derive(model, w))] };

    private static Derived Run(string name, string source) => new(name, source, 1.5f);

    private static Derived Back(string name, string source) => new(name, source, -1);

    private static Derived Left(string name, string source) => new(name, source, Turn: -Aside);

    private static Derived Right(string name, string source) => new(name, source, Turn: Aside);

    private static Derived Twin(string name, string source) => new(name, source, Mirrored: true);

    /// <summary>
    /// Plays the first seconds of a fall and, through PingPong, returns to where it began, so that
    /// the figure seems to catch itself.
    /// </summary>
    private static Derived Reel(string name, string source, float to) => new(name, source, 1, 0, to, Wrap: WrapMode.PingPong);

    private static ClipData Derive(ModelData model, Derived wanted)
    {
        var source = Array.Find(model.Clips, c => c.Name == wanted.Source)
            ?? throw new ContentException($"\"{wanted.Name}\" is made from the clip \"{wanted.Source}\", which the model hasn't.");
        float end = wanted.To > 0 ? wanted.To : source.Length;
        IEnumerable<TrackData> tracks = source.Tracks.Select(t => Cut(t, wanted.From, end, wanted.Speed));
        if (wanted.Mirrored) tracks = tracks.Select(Mirror);
        if (wanted.Turn != 0)
            tracks = TurnHips(model, [.. tracks], Quaternion.CreateFromAxisAngle(Vector3.UnitY, wanted.Turn * MathF.PI / 180));
        // The length is the cut span over the speed without its sign: from .6 to 1.8 at 1.5 gives
        // .8 seconds. Without a wrap mode of its own the clip keeps that of its source.
        return new ClipData(wanted.Name, (end - wanted.From) / MathF.Abs(wanted.Speed), wanted.Wrap ?? source.Wrap, [.. tracks]);
    }

    private static TrackData Cut(TrackData track, float from, float to, float speed)
    {
        // Both ends of the cut become keys, sampled by At, and the margin of .001 keeps a key that
        // lies on an end from appearing twice. Keys at 0, .3, .9 and 1.4 cut from 0 to .5 give 0,
        // .3 and .5.
        float[] times = [from, .. track.Times.Where(t => t > from + .001f && t < to - .001f), to];
        if (speed < 0) Array.Reverse(times);
        // Backwards, the start is the latest time, and a negative difference over a negative speed
        // rises again: .9, .3 and 0 at -1 become 0, .6 and .9. The speed must not be 0.
        float start = times[0];
        return new TrackData(
            track.Node,
            Array.ConvertAll(times, t => (t - start) / speed),
            Array.ConvertAll(times, t => At(track, track.Rotations, t, Quaternion.Slerp)),
            track.Positions == null ? null : Array.ConvertAll(times, t => At(track, track.Positions, t, Vector3.Lerp)));
    }

    private static T At<T>(TrackData track, T[] values, float time, Func<T, T, float, T> blend)
    {
        // Finds the first key at or after the time. Past the last key the last value holds, and up
        // to the first key the first one, so a track needs at least one key. Otherwise the two
        // neighbours are blended.
        int next = Array.FindIndex(track.Times, t => t >= time);
        if (next < 0) return values[^1];
        if (next == 0) return values[0];
        float before = track.Times[next - 1];
        return blend(values[next - 1], values[next], (time - before) / (track.Times[next] - before));
    }

    /// <summary>
    /// Reflects the motion across the middle plane: pitch about X stays, turns about Y and Z change
    /// sign, and the track goes to the part on the other side.
    /// </summary>
    private static TrackData Mirror(TrackData track) => new(
        Other(track.Node),
        track.Times,
        Array.ConvertAll(track.Rotations, static q => new Quaternion(q.X, -q.Y, -q.Z, q.W)),
        track.Positions == null ? null : Array.ConvertAll(track.Positions, static p => new Vector3(-p.X, p.Y, p.Z)));

    /// <summary>"Bip01 R Hand" and "Bip01 L Hand", "Mask R" and "Mask L".</summary>
    private static string Other(string node)
    {
        // Only whole words between the gaps are swapped, so an R or L inside a longer word stays,
        // and a name without a side comes back unchanged.
        char gap = node.Contains("_R_") || node.Contains("_L_") ? '_' : ' ';
        return string.Join(gap, node.Split(gap).Select(static word => word switch { "R" => "L", "L" => "R", _ => word }));
    }

    /// <summary>
    /// Turns the hips and turns their other children back, so that only the thighs, and the legs
    /// with them, step aside. Tracks come out in the order of the nodes.
    /// </summary>
    private static IEnumerable<TrackData> TurnHips(ModelData model, TrackData[] tracks, Quaternion turn)
    {
        int hips = Array.FindIndex(model.Nodes, n => n.Name == "Bip01");
        var back = Quaternion.Inverse(turn);
        foreach (var node in model.Nodes)
        {
            var track = Array.Find(tracks, t => t.Node == node.Name);
            if (node.Name == "Bip01" && track != null) track = track with { Rotations = Array.ConvertAll(track.Rotations, q => turn * q) };
            else if (node.Parent == hips && !node.Name.EndsWith("Thigh", StringComparison.Ordinal))
            {
                // A child without a track would be carried along by the hips, so it gets a single
                // key with its rest rotation to be turned back.
                track ??= new TrackData(node.Name, [0], [node.Rotation]);
                track = track with { Rotations = Array.ConvertAll(track.Rotations, q => back * q) };
            }
            if (track != null) yield return track;
        }
    }
}
