using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>
/// What the robot rides: it falls from the sky, waits, carries its rider, and ends as a wreck or quietly.
/// </summary>
public abstract class Mount : Component
{
    /// <summary>Where it stands, in thousandths of the path.</summary>
    public int RomProgression;

    public float Cptf;

    /// <summary>0 falling, 1 waiting, 2 being mounted, 3 ridden, 4 a wreck.</summary>
    public int Etat;

    public Quaternion CurrentOrientation = Quaternion.Identity;

    /// <summary>The pitch that the engine's sound goes to.</summary>
    public float MotorPitch;

    public float CurrentMotorPitch;

    /// <summary>How hard it slides: the rider raises it, it dies away by itself.</summary>
    public float SlideCpt;

    public void Init(int romprog) => throw new NotImplementedException();

    public void StartMotor() => throw new NotImplementedException();

    public void StopMotor() => throw new NotImplementedException();

    protected void Explode(Vector3 sp, bool explode) => throw new NotImplementedException();

    protected void Free() => throw new NotImplementedException();
}
