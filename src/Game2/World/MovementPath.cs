using System.Numerics;

namespace Tarvik;

/// <summary>A cross-section of the course: x to its right, y up, z the way ahead.</summary>
public struct MovementPathPlane
{
    public Vector3 planeCenter;
    public Quaternion localToWorldRotation;
    public Quaternion worldToLocalRotation;

    /// <summary>Half the width and half the height of the box in which everybody flies.</summary>
    public float radiusX, radiusY;

    /// <summary>0 at the start of the course, 1 at its end.</summary>
    public float percentage;
    public float distanceOnPath;
}

/// <summary>A place on the course. Whoever moves keeps one of its own and has it follow.</summary>
public struct MovementPathData
{
    public MovementPathPlane pathPlane;

    /// <summary>The stored plane that begins the stretch with this place in it.</summary>
    public int indexToLeftPathPlane;
}

/// <summary>The cross-sections of a whole course, as they are stored.</summary>
public struct MovementPath
{
    private const int PlaneBytes = 15 * sizeof(double);

    public int numPathPoints;
    public MovementPathData[] pathPoints;

    public void Clear()
    {
        numPathPoints = 0;
        pathPoints = [];
    }

    /// <exception cref="InvalidDataException">It isn't a course that anybody could fly along.</exception>
    public void Read(BinaryReader reader, float scaley)
    {
        var stream = reader.BaseStream;
        long left = stream.Length - stream.Position;
        int count = left < sizeof(int) ? 0 : reader.ReadInt32();
        if (count < 2 || left - sizeof(int) < (long)count * PlaneBytes)
            throw new InvalidDataException($"The level's path says that it has {count} planes, in {left} bytes.");
        var points = new MovementPathData[count];
        for (int i = 0; i < count; i++)
        {
            ref var plane = ref points[i].pathPlane;
            plane.planeCenter = new Vector3(Next(reader), Next(reader), Next(reader));
            plane.localToWorldRotation = Turned(new Quaternion(Next(reader), Next(reader), Next(reader), Next(reader)));
            plane.worldToLocalRotation = Turned(new Quaternion(Next(reader), Next(reader), Next(reader), Next(reader)));
            plane.radiusX = Next(reader);
            plane.radiusY = Next(reader) * scaley;
            plane.percentage = Next(reader);
            plane.distanceOnPath = Next(reader);
        }
        // The searches stop at the ends only because of these two.
        if (points[0].pathPlane.percentage != 0 || points[^1].pathPlane.percentage != 1)
            throw new InvalidDataException("The level's path doesn't run from 0 to 1.");
        numPathPoints = count;
        pathPoints = points;
    }

    public readonly void Write(BinaryWriter writer)
    {
        writer.Write(numPathPoints);
        for (int i = 0; i < pathPoints.Length; i++)
        {
            ref var plane = ref pathPoints[i].pathPlane;
            plane.localToWorldRotation = Turned(plane.localToWorldRotation);
            plane.worldToLocalRotation = Turned(plane.worldToLocalRotation);
            Write(writer, plane.planeCenter.X, plane.planeCenter.Y, plane.planeCenter.Z);
            Write(
                writer, plane.localToWorldRotation.X, plane.localToWorldRotation.Y, plane.localToWorldRotation.Z,
                plane.localToWorldRotation.W);
            Write(
                writer, plane.worldToLocalRotation.X, plane.worldToLocalRotation.Y, plane.worldToLocalRotation.Z,
                plane.worldToLocalRotation.W);
            Write(writer, plane.radiusX, plane.radiusY, plane.percentage, plane.distanceOnPath);
        }
    }

    // ---------- for whoever builds a path ----------

    public readonly float RecalculatePathDistance()
    {
        float total = 0;
        for (int i = 1; i < pathPoints.Length; i++)
            total += Vector3.Distance(pathPoints[i].pathPlane.planeCenter, pathPoints[i - 1].pathPlane.planeCenter);
        return total;
    }

    public readonly void RecalculatePlaneDistances()
    {
        float total = 0;
        for (int i = 0; i < pathPoints.Length; i++)
        {
            if (i > 0) total += Vector3.Distance(pathPoints[i].pathPlane.planeCenter, pathPoints[i - 1].pathPlane.planeCenter);
            pathPoints[i].pathPlane.distanceOnPath = total;
        }
    }

    public readonly void UpdatePathPercentages()
    {
        if (numPathPoints < 1) return;
        float total = pathPoints[numPathPoints - 1].pathPlane.distanceOnPath;
        for (int i = 0; i < numPathPoints; i++) pathPoints[i].pathPlane.percentage = pathPoints[i].pathPlane.distanceOnPath / total;
    }

    private static float Next(BinaryReader reader)
    {
        float value = (float)reader.ReadDouble();
        return float.IsFinite(value) ? value : throw new InvalidDataException("The level's path holds a number that is none.");
    }

    private static Quaternion Turned(Quaternion stored) => stored == default ? Quaternion.Identity : stored;

    private static void Write(BinaryWriter writer, params ReadOnlySpan<float> values)
    {
        foreach (float value in values) writer.Write((double)value);
    }
}
