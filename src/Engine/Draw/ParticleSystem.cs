using System.Numerics;

namespace Tarvik.Engine;

/// <summary>
/// A small emitter of camera-facing quads that live in the world. As it is made, it throws particles all the time. With a
/// <see cref="Duration"/> or a <see cref="Burst"/> it is an effect that <see cref="Play"/> and <see cref="Restart"/> start.
/// </summary>
public sealed class ParticleSystem : Renderer
{
    private static readonly PlacedList<ParticleSystem> Running = new(static system => ref system.place);
    private static uint lastSeed;
    private readonly SeededRandom random = new(7919 + 104729 * lastSeed++);
    private int place;
    private float owed;
    private float time;

    public record struct Particle(Vector3 Position, Vector3 Velocity, float Age, float Life, float Size, float Angle);

    public ParticleSystem(int capacity, Material material) : base(material) => Particles = new Particle[capacity];

    public Particle[] Particles { get; }

    /// <summary>The living ones stand in front.</summary>
    public int Count { get; private set; }

    /// <summary>Whether new particles appear; living ones go on either way.</summary>
    public bool Emitting { get; set; } = true;

    /// <summary>New ones appear, or old ones still live.</summary>
    public bool IsPlaying => Emitting || Count > 0;

    /// <summary>Seconds from its start until no more particles appear; 0 is never.</summary>
    public float Duration { get; set; }

    /// <summary>So many particles appear at once when it starts.</summary>
    public int Burst { get; set; }

    /// <summary>It starts anew whenever its object is switched on. Without it, it goes on as it was.</summary>
    public bool PlaysWhenOn { get; set; }

    /// <summary>New particles a second.</summary>
    public float Rate { get; set; } = 20;

    public float Life { get; set; } = 1;

    /// <summary>Makes the whole effect larger or smaller: sizes, speeds and the box.</summary>
    public float Scale { get; set; } = 1;

    public float StartSize { get; set; } = 1;

    public float EndSize { get; set; }

    public Color StartColor { get; set; } = Color.White;

    public Color EndColor { get; set; } = Color.Clear;

    /// <summary>In the emitter's frame.</summary>
    public Vector3 Velocity { get; set; }

    /// <summary>Random part of the speed, to all sides.</summary>
    public float Spread { get; set; }

    /// <summary>Half the size of the box, in the emitter's frame, in which they appear.</summary>
    public Vector3 Box { get; set; }

    /// <summary>Added to the speed every second, in the world.</summary>
    public Vector3 Gravity { get; set; }

    /// <summary>Height of the ground. Seen from above it, quads bend and lie down on it, in place of being cut off by it.</summary>
    public float Ground { get; set; } = float.MinValue;

    internal override bool IsEmpty => Count == 0;

    public override Bounds WorldBounds
    {
        get
        {
            Vector3 min = Object.Position, max = min;
            for (int i = 0; i < Count; i++)
            {
                min = Vector3.Min(min, Particles[i].Position);
                max = Vector3.Max(max, Particles[i].Position);
            }
            var margin = new Vector3(MathF.Max(StartSize, EndSize) * Scale);
            return Bounds.FromMinMax(min - margin, max + margin);
        }
    }

    public void Clear() => Count = 0;

    /// <summary>Starts from time 0, unless it is at it; living particles stay.</summary>
    public void Play()
    {
        if (Emitting && (Duration == 0 || time < Duration) && time > 0) return;
        Emitting = true;
        time = 0;
        owed = 0;
    }

    /// <summary>Starts from time 0 without any particles.</summary>
    public void Restart()
    {
        Clear();
        Emitting = false;
        Play();
    }

    /// <summary>No more particles appear; those that live go on.</summary>
    public void Stop() => Emitting = false;

    protected internal override void OnEnable()
    {
        base.OnEnable();
        Running.Add(this);
        if (PlaysWhenOn) Restart();
    }

    protected internal override void OnDisable()
    {
        base.OnDisable();
        Running.Remove(this);
        // What a pool gives out again must not bring along the smoke of another place.
        if (!Object.IsActive) Clear();
    }

    /// <summary>Each emitter throws a cloud of its own, and the same one whenever the scene is played again.</summary>
    internal static void ForgetSeeds() => lastSeed = 0;

    internal static void StepAll()
    {
        for (int i = 0; i < Running.Count; i++) Running[i].Advance(Clock.DeltaTime);
    }

    private void Advance(float seconds)
    {
        for (int i = 0; i < Count;)
        {
            ref var p = ref Particles[i];
            p.Age += seconds;
            if (p.Age >= p.Life)
            {
                Particles[i] = Particles[--Count];
                continue;
            }
            p.Velocity += Gravity * seconds;
            p.Position += p.Velocity * seconds;
            i++;
        }
        if (!Emitting) return;
        if (time == 0) owed += Burst;
        time += seconds;
        if (Duration > 0 && time >= Duration) Emitting = false;
        owed = MathF.Min(owed + Rate * seconds, Particles.Length);
        for (; owed >= 1 && Count < Particles.Length; owed--) Emit();
    }

    private void Emit()
    {
        var place = new Vector3(random.Signed(), random.Signed(), random.Signed()) * Box * Scale;
        var spread = new Vector3(random.Signed(), random.Signed(), random.Signed()) * Spread * Scale;
        Particles[Count++] = new Particle(
            Object.TransformPoint(place), Object.TransformDirection(Velocity) * Scale + spread, 0, Life * (0.75f + random.Next() * 0.5f),
            0.75f + random.Next() * 0.5f, random.Next() * 360);
    }
}
