namespace Tarvik.Content.Kit;

/// <summary>One painted surface, 512 pixels a side; its first row is v = 0.</summary>
/// <param name="Color">Tint and gloss.</param>
/// <param name="Relief">Normal x and y, openness of the relief, and the mask.</param>
internal sealed record SurfaceLayer(byte[] Color, byte[] Relief);
