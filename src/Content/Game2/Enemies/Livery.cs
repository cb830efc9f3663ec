using Tarvik.Content.Kit;

namespace Tarvik.Content.Game2.Enemies;

/// <summary>What a rank of the army wears. The lining only shows when fans open: whoever sees red is about to be attacked.</summary>
/// <param name="Face">The mask.</param>
/// <param name="Coat">Armour of bodies and limbs.</param>
/// <param name="Stripe">Every other pleat of sleeves and lanterns.</param>
/// <param name="Cloth">Fans from outside.</param>
/// <param name="Lining">Fans and masks from inside.</param>
/// <param name="Rib">Sticks and borders of fans, claws, edges.</param>
internal sealed record Livery(Paint Face, Paint Coat, Paint Stripe, Paint Cloth, Paint Lining, Paint Rib)
{
    public static readonly Paint Ink = new(0x140C18, .55f, .1f);
    public static readonly Paint Joint = new(0x4A4352, .62f, .6f);
    public static readonly Paint Ember = new(0xFF2030, .5f, 0, .34f);
    public static readonly Paint Fire = new(0xFF8A62, .5f, 0, .58f);
    public static readonly Paint Plume = new(0xFF3A5C, 0, 0, .24f);
    public static readonly Paint PlumeCore = new(0xFFE0D8, 0, 0, .30f);

    private static readonly Paint Bone = new(0xE6DDCD, .72f);
    private static readonly Paint Gold = new(0xE3A83E, .78f, .55f);
    private static readonly Paint Cherry = new(0x432038, .68f, .15f, 0, Surfaces.Armour, 16);
    private static readonly Paint Carmine = new(0xD3183A, .5f);

    /// <summary>Bone faces over black cherry.</summary>
    public static readonly Livery Guest = new(Bone, Cherry, new Paint(0x93203F, .6f), new Paint(0x33182C, .55f), Carmine, Bone.Dim(.94f));

    /// <summary>Gilt faces over black: the same kinds, harder to beat.</summary>
    public static readonly Livery Host = new(Gold, Cherry.In(0x22202C), new Paint(0x5E1430, .6f), new Paint(0x1A1822, .6f), Carmine, Gold);
}
