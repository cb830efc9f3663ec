using System.Numerics;

namespace Tarvik.Engine;

/// <summary>A ribbon through the places where its object was.</summary>
public sealed class TrailRenderer : Renderer
{
    private static readonly List<TrailRenderer> Running = [];

    public TrailRenderer(int capacity, Material material)
    {
        Points = new Vector3[capacity];
        Material = material;
    }

    /// <summary>In the world, the newest first.</summary>
    public Vector3[] Points { get; }

    public int Count { get; private set; }

    public Material Material { get; set; }

    public float StartWidth { get; set; } = 1;

    public float EndWidth { get; set; }

    public Color StartColor { get; set; } = Color.White;

    public Color EndColor { get; set; } = Color.Clear;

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

    public void Clear() => Count = 0;

    /// <summary>Adds today's place; a trail that is off now forgets its points, one that was off and on again does not.</summary>
    internal static void StepAll()
    {
        for (int i = 0; i < Running.Count; i++)
        {
            var trail = Running[i];
            if (!trail.IsAlive)
            {
                Running.RemoveAt(i--);
                continue;
            }
            if (!trail.IsActive)
            {
                trail.Count = 0;
                continue;
            }
            trail.Count = Math.Min(trail.Count + 1, trail.Points.Length);
            Array.Copy(trail.Points, 0, trail.Points, 1, trail.Count - 1);
            trail.Points[0] = trail.Object.Position;
        }
    }

    protected internal override void Awake() => Running.Add(this);
}
