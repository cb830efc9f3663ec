using System.Numerics;

namespace Tarvik.Engine;

/// <summary>A ribbon through the places where its object was.</summary>
public sealed class TrailRenderer : Renderer
{
    private static readonly List<TrailRenderer> Running = new(512);

    /// <summary>When its object was there, in the games' time.</summary>
    private readonly double[] times;

    /// <param name="capacity">Points that it is drawn with; 16 to 30 look round, whatever it lasts.</param>
    public TrailRenderer(int capacity, Material material) : base(material)
    {
        Points = new Vector3[capacity];
        times = new double[capacity];
        Duration = capacity * Clock.StepSeconds;
    }

    /// <summary>In the world, the newest first.</summary>
    public Vector3[] Points { get; }

    public int Count { get; private set; }

    /// <summary>Seconds of play until a place is forgotten; slow motion draws it out. At first one step for each point.</summary>
    public float Duration { get; set; }

    public float StartWidth { get; set; } = 1;

    public float EndWidth { get; set; }

    public Color StartColor { get; set; } = Color.White;

    public Color EndColor { get; set; } = Color.Clear;

    internal override bool IsEmpty => Count < 2;

    public override Bounds WorldBounds
    {
        get
        {
            Vector3 min = Object.Position, max = min;
            for (int i = 0; i < Count; i++)
            {
                min = Vector3.Min(min, Points[i]);
                max = Vector3.Max(max, Points[i]);
            }
            return Bounds.FromMinMax(min - new Vector3(StartWidth), max + new Vector3(StartWidth));
        }
    }

    /// <summary>Forgets all places. An object that is used again within one step has to ask for it.</summary>
    public void Clear() => Count = 0;

    /// <summary>Adds today's place; a trail that is off now forgets its points, one that was off and on again does not.</summary>
    internal static void StepAll()
    {
        for (int i = 0; i < Running.Count; i++)
        {
            var trail = Running[i];
            if (!trail.IsAlive) Running.RemoveAt(i--);
            else if (trail.IsActive) trail.Advance();
            else trail.Count = 0;
        }
    }

    protected internal override void Awake() => Running.Add(this);

    private void Advance()
    {
        bool stands = Count > 0 && Points[0] == Object.Position;
        while (Count > 0 && Clock.Time - times[Count - 1] > Duration) Count--;
        // The first point goes along with the object. It is left behind often enough to spread the others over the duration.
        double apart = Math.Max(Duration / Points.Length, Clock.DeltaTime) * 0.99;
        if (!stands && (Count < 2 || times[0] - times[1] >= apart))
        {
            Count = Math.Min(Count + 1, Points.Length);
            Array.Copy(Points, 0, Points, 1, Count - 1);
            Array.Copy(times, 0, times, 1, Count - 1);
        }
        Points[0] = Object.Position;
        times[0] = Clock.Time;
    }
}
