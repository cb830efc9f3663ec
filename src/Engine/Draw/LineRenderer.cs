using System.Numerics;

namespace Tarvik.Engine;

/// <summary>A ribbon through a few points that always faces the camera.</summary>
public sealed class LineRenderer : Renderer
{
    /// <param name="capacity">The most points that it will ever have.</param>
    public LineRenderer(int capacity, Material material) : base(material) => Points = new Vector3[capacity];

    /// <summary>In the object's own frame, or in the world if <see cref="UseWorldSpace"/> is set.</summary>
    public Vector3[] Points { get; }

    /// <summary>How many of the points are used.</summary>
    public int Count { get; set; }

    public float Width { get; set; } = 1;

    public Color StartColor { get; set; } = Color.White;

    public Color EndColor { get; set; } = Color.White;

    public bool UseWorldSpace { get; set; }

    internal override bool IsEmpty => Count < 2;

    public override Bounds WorldBounds
    {
        get
        {
            if (Count == 0) return default;
            Vector3 min = Points[0], max = Points[0];
            for (int i = 1; i < Count; i++)
            {
                min = Vector3.Min(min, Points[i]);
                max = Vector3.Max(max, Points[i]);
            }
            var box = Bounds.FromMinMax(min - new Vector3(Width), max + new Vector3(Width));
            return UseWorldSpace ? box : MeshRenderer.Transformed(box, Object.LocalToWorld);
        }
    }
}
