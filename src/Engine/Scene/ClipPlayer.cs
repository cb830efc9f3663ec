using System.Numerics;
using System.Runtime.CompilerServices;

namespace Tarvik.Engine;

/// <summary>
/// Moves the nodes of a model by its named clips. Clips that play together share the pose by their weights. What was
/// asked of a player whose object is inactive comes true once it is active.
/// </summary>
public sealed class ClipPlayer : Component
{
    private static readonly PlacedList<ClipPlayer> Active = new(static player => ref player.place);
    private static readonly ConditionalWeakTable<ClipData[], Layout> Layouts = [];

    private readonly ClipState[] states;
    private readonly Layout layout;
    private readonly List<(ClipState State, float Seconds)> queue = new(4);
    private int place;
    private SceneObject[] nodes = [];

    /// <summary>Its object was off, and nothing has been shown since: there is no pose worth fading from.</summary>
    private bool isFresh;
    private Pose[] poses = [];

    /// <param name="NodeNames">Every node that one of the clips moves.</param>
    /// <param name="TrackOfNode">For each clip and node the place of its track, or -1.</param>
    private sealed record Layout(string[] NodeNames, int[][] TrackOfNode);

    private struct Pose
    {
        public Quaternion Rotation;
        public Vector3 Position;

        /// <summary>As the model was built: where clips that say nothing of the node put it.</summary>
        public Quaternion RestRotation;
        public Vector3 RestPosition;

        /// <summary>As it stood when the last fade began.</summary>
        public Quaternion HeldRotation;
        public Vector3 HeldPosition;
    }

    public ClipPlayer(ClipData[] clips)
    {
        states = Array.ConvertAll(clips, clip => new ClipState(clip));
        layout = Layouts.GetValue(clips, LayOut);
    }

    /// <summary>One for each clip, in the same order.</summary>
    public IReadOnlyList<ClipState> States => states;

    /// <summary>Whether any clip plays.</summary>
    public bool IsPlaying
    {
        get
        {
            foreach (var state in states)
            {
                if (state.IsPlaying) return true;
            }
            return false;
        }
    }

    /// <summary>Null if there is no clip of that name.</summary>
    public ClipState? this[string name]
    {
        get
        {
            foreach (var state in states)
            {
                if (state.Name == name) return state;
            }
            return null;
        }
    }

    /// <summary>
    /// Unknown clips do nothing when they are asked for. Code that relies on a clip says so once, where its template is built.
    /// </summary>
    /// <exception cref="ContentException">One of them is missing.</exception>
    public void Require(params ReadOnlySpan<string> names)
    {
        foreach (string name in names)
        {
            if (this[name] == null) throw new ContentException($"The model \"{Object.Name}\" has no clip \"{name}\".");
        }
    }

    /// <summary>Starts a clip and stops all others; one that plays already goes on. An unknown one changes nothing.</summary>
    public void Play(string name)
    {
        if (this[name] is not { } chosen) return;
        queue.Clear();
        foreach (var state in states)
        {
            if (state != chosen) state.Stop();
        }
        chosen.Start();
        chosen.Weight = 1;
        chosen.Fading = 0;
    }

    /// <summary>
    /// Blends from the present pose to a clip; one that plays already goes on. An unknown one changes nothing. A figure that
    /// was switched off since it last moved shows the clip at once, whether it is asked before or after it is on again.
    /// </summary>
    public void CrossFade(string name, float seconds)
    {
        if (this[name] is not { } chosen) return;
        if (isFresh)
        {
            Play(name);
            return;
        }
        queue.Clear();
        FadeTo(chosen, seconds);
    }

    /// <summary>Cross-fades to a clip once all that plays now has ended.</summary>
    public void QueueCrossFade(string name, float seconds)
    {
        if (this[name] is not { } chosen) return;
        if (!IsPlaying) FadeTo(chosen, seconds);
        else if (queue.Count == 0 || queue[^1].State != chosen) queue.Add((chosen, seconds));
    }

    /// <summary>Stops and rewinds every clip; the pose stays.</summary>
    public void Stop()
    {
        queue.Clear();
        foreach (var state in states) state.Stop();
    }

    /// <summary>Puts the nodes where the clips are, now instead of at the end of the step.</summary>
    public void Sample()
    {
        float total = 0;
        for (int i = 0; i < states.Length; i++)
        {
            var state = states[i];
            if (!state.IsOn || state.Weight <= 0) continue;
            total += state.Weight;
            Add(state, layout.TrackOfNode[i], state.Weight / total);
        }
        if (total <= 0) return;
        // What the clips leave over belongs to the pose in which the fade began.
        float share = MathF.Min(total, 1);
        for (int i = 0; i < nodes.Length; i++)
        {
            // An object at the top of the scene stands where the game puts it.
            if (nodes[i].Parent == null) continue;
            ref var pose = ref poses[i];
            nodes[i].LocalRotation = share < 1 ? Maths.Blend(pose.HeldRotation, pose.Rotation, share) : pose.Rotation;
            nodes[i].LocalPosition = share < 1 ? Vector3.Lerp(pose.HeldPosition, pose.Position, share) : pose.Position;
        }
    }

    protected internal override void Awake()
    {
        nodes = new SceneObject[layout.NodeNames.Length];
        poses = new Pose[nodes.Length];
        for (int i = 0; i < nodes.Length; i++)
        {
            nodes[i] = Object.Find(layout.NodeNames[i])
                ?? throw new ContentException($"The model \"{Object.Name}\" has no part \"{layout.NodeNames[i]}\", which its clips move.");
            poses[i].RestRotation = nodes[i].LocalRotation;
            poses[i].RestPosition = nodes[i].LocalPosition;
        }
    }

    protected internal override void OnEnable() => Active.Add(this);

    protected internal override void OnDisable()
    {
        Active.Remove(this);
        isFresh = true;
    }

    internal static void StepAll()
    {
        for (int i = 0; i < Active.Count; i++) Active[i].Advance(Clock.DeltaTime);
    }

    private static Layout LayOut(ClipData[] clips)
    {
        string[] names = [.. clips.SelectMany(clip => clip.Tracks).Select(track => track.Node).Distinct()];
        return new Layout(
            names,
            Array.ConvertAll(clips, clip => Array.ConvertAll(names, name => Array.FindIndex(clip.Tracks, track => track.Node == name))));
    }

    private void FadeTo(ClipState chosen, float seconds)
    {
        HoldPose();
        seconds = MathF.Max(seconds, 1e-5f);
        foreach (var state in states)
        {
            // All fall in proportion, so that none is left when the chosen one is all there. One that was chosen in this very
            // step has nothing to fall from.
            if (!state.IsOn || state == chosen) continue;
            if (state.Weight <= 0) state.Stop();
            else state.Fading = -state.Weight / seconds;
        }
        chosen.Start();
        chosen.Fading = (1 - chosen.Weight) / seconds;
    }

    private void HoldPose()
    {
        for (int i = 0; i < nodes.Length; i++)
        {
            poses[i].HeldRotation = nodes[i].LocalRotation;
            poses[i].HeldPosition = nodes[i].LocalPosition;
        }
    }

    private void Advance(float seconds)
    {
        bool playing = false;
        foreach (var state in states)
        {
            if (!state.IsOn) continue;
            state.Time += state.Speed * seconds;
            playing = true;
        }
        if (!playing) return;
        isFresh = false;
        Fade(seconds);
        Sample();
        foreach (var state in states)
        {
            if (!state.IsPlaying || !state.HasEnded) continue;
            if (state.Fading < 0) state.IsOver = true;
            else state.Stop();
        }
        if (queue.Count == 0 || IsPlaying) return;
        var (next, fade) = queue[0];
        queue.RemoveAt(0);
        FadeTo(next, fade);
    }

    private void Fade(float seconds)
    {
        // A figure that is held by speed 0, as in a pause, is held in the middle of a fade as well.
        foreach (var state in states)
        {
            if (state.Fading > 0 && state.Speed == 0) return;
        }
        foreach (var state in states)
        {
            if (!state.IsOn || state.Fading == 0) continue;
            state.Weight += state.Fading * seconds;
            if (state.Fading > 0 && state.Weight >= 0.9999f)
            {
                state.Weight = 1;
                state.Fading = 0;
            }
            else if (state.Fading < 0 && state.Weight <= 0.0001f)
            {
                state.Stop();
            }
        }
    }

    /// <param name="share">Of this clip in what it and those before it make.</param>
    private void Add(ClipState state, int[] trackOfNode, float share)
    {
        float time = state.Place;
        for (int i = 0; i < poses.Length; i++)
        {
            ref var pose = ref poses[i];
            var rotation = pose.RestRotation;
            var position = pose.RestPosition;
            if (trackOfNode[i] >= 0)
            {
                var track = state.Clip.Tracks[trackOfNode[i]];
                var (key, next, part) = Find(track.Times, time);
                rotation = Maths.Blend(track.Rotations[key], track.Rotations[next], part);
                if (track.Positions is { } positions) position = Vector3.Lerp(positions[key], positions[next], part);
            }
            pose.Rotation = share < 1 ? Maths.Blend(pose.Rotation, rotation, share) : rotation;
            pose.Position = share < 1 ? Vector3.Lerp(pose.Position, position, share) : position;
        }
    }

    /// <summary>The keys around a time, and how far it is from the one to the other.</summary>
    private static (int Key, int Next, float Part) Find(float[] times, float time)
    {
        int next = 0;
        while (next < times.Length - 1 && times[next] <= time) next++;
        int key = Math.Max(0, next - 1);
        float span = times[next] - times[key];
        return (key, next, span > 0 ? Math.Clamp((time - times[key]) / span, 0, 1) : 0);
    }
}
