/*
 * Registers twelve enemy models with the catalog, pairing a number with a Build method and the
 * part names its rig must contain. A rig that gains or loses a part needs its line here changed
 * too.
 */
using Tarvik.Content.Kit;

namespace Tarvik.Content.Models.Minions;

/// <summary>The small flying enemies of game one, by the number of their kind.</summary>
public sealed class MinionModels : IContentModule
{
    public void Register(ContentCatalog catalog)
    {
        void Add(int kind, Func<Rig> build, params string[] parts)
        {
            string name = $"tvk1enemy{kind}prefab";
            // The lambda puts off building the rig until the catalog calls it.
            catalog.Model(name, () => build().Build(4, 5, 64));
            catalog.ExpectParts(name, parts);
        }
        Add(1, StarShip.Build, "c0");
        Add(2, Mine.Build, "c0", "c1", "c2");
        Add(3, MantaRay.Build, "c0");
        Add(4, Saucer.Build, "c0");
        Add(5, Fish.Build, "c0");
        Add(6, FiveTorches.Build, "c0", "c1");
        Add(7, Crab.Build, "c0", "c1", "c2");
        Add(8, SpikedBall.Build, "c0");
        Add(9, Boomerang.Build, "c0");
        Add(10, Propeller.Build, "c0");
        Add(11, Bird.Build, "c0");
        Add(12, Triangle.Build, "c0");
    }
}
