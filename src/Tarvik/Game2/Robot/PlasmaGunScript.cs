using Tarvik.Engine;

namespace Tarvik;

/// <summary>The crackling beam of the plasma gun, which bends towards what it hits.</summary>
public sealed class PlasmaGunScript : Component
{
    public Color c1 = Color.White;

    public Color c2 = Color.White;

    public float SizeDisc = 1;

    public float SizeFlare = 1.5f;

    /// <summary>Seconds that the beam stays on without <see cref="Active"/>.</summary>
    public float WatchDog;

    public void StartPlasma(float s, float ms) => throw new NotImplementedException();

    public void Active() => throw new NotImplementedException();

    public void StopPlasma() => throw new NotImplementedException();
}
