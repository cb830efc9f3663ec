using System.Numerics;

namespace Tarvik.Engine;

/// <summary>A small emitter of camera-facing quads that live in the world.</summary>
public sealed class ParticleSystem : Renderer
{
    private static readonly List<ParticleSystem> Running = [];
    private readonly SeededRandom random = new(7919);
    private float owed;

    public record struct Particle(Vector3 Position, Vector3 Velocity, float Age, float Life, float Size, float Angle);

    public ParticleSystem(int capacity, Material material)
    {
        Particles = new Particle[capacity];
        Material = material;
    }

    public Particle[] Particles { get; }

    /// <summary>The living ones stand in front.</summary>
    public int Count { get; private set; }

    public Material Material { get; set; }

    /// <summary>Whether new particles appear; living ones go on either way.</summary>
    public bool Emitting { get; set; } = true;

    /// <summary>New particles a second.</summary>
    public float Rate { get; set; } = 20;

    public float Life { get; set; } = 1;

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
            var margin = new Vector3(MathF.Max(StartSize, EndSize));
            return Bounds.FromMinMax(min - margin, max + margin);
        }
    }

    public void Clear() => Count = 0;

    protected internal override void OnEnable()
    {
        base.OnEnable();
        Running.Add(this);
    }

    protected internal override void OnDisable()
    {
        base.OnDisable();
        Running.Remove(this);
    }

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
        owed = MathF.Min(owed + Rate * seconds, Particles.Length);
        for (; owed >= 1 && Count < Particles.Length; owed--) Emit();
    }

    private void Emit()
    {
        var place = new Vector3(random.Signed(), random.Signed(), random.Signed()) * Box;
        var spread = new Vector3(random.Signed(), random.Signed(), random.Signed()) * Spread;
        Particles[Count++] = new Particle(
            Object.TransformPoint(place), Object.TransformDirection(Velocity) + spread, 0, Life * (0.75f + random.Next() * 0.5f), 0.75f + random.Next() * 0.5f, random.Next() * 360);
    }
}
