using Tarvik.Engine;

namespace Tarvik;

/// <summary>The super weapon that spins around the robot and bursts over the ground.</summary>
public sealed class GroundVortexScript : Component
{
    /// <summary>0 growing, 1 spinning, 2 waves, 3 over.</summary>
    public int Etat;

    public void StartVortex() => throw new NotImplementedException();
}
