/*
 * Registers three shields that differ only in their linear light colour; each builder makes a
 * fresh bubble of 162 cells, since all pass a fineness of 2.
 */
using System.Numerics;
using Tarvik.Engine;

namespace Tarvik.Content.Game2.Effects;

/// <summary>Shields, by the names that the game loads.</summary>
public sealed class EffectModels : IContentModule
{
    public void Register(ContentCatalog catalog)
    {
        catalog.Model("ShieldherosPrefab", static () => ModelData.Of("bubble", ShieldBubble.Build(new Vector3(.10f, .55f, 1), 2)));
        catalog.Model("ShieldEnemyPrefab", static () => ModelData.Of("bubble", ShieldBubble.Build(new Vector3(1, .22f, .50f), 2)));
        catalog.Model("ShieldEnemyGroundPrefab", static () => ModelData.Of("bubble", ShieldBubble.Build(new Vector3(1, .42f, .08f), 2)));
    }
}
