using Tarvik.Content.Game2.Enemies;
using Tarvik.Content.Kit;
using Tarvik.Engine;
using static Tarvik.Content.Game2.Enemies.Dress;
using static Tarvik.Content.Kit.Solid;

namespace Tarvik.Content.Game2.Shots;

/// <summary>Fireworks of the uninvited guests: whatever comes flying wears their grin.</summary>
internal static class GuestRockets
{
    private static readonly Livery Guest = Livery.Guest;

    /// <summary>Ten long.</summary>
    public static ModelData Small()
    {
        var rocket = Rocket(1.15f, 5).Add(Mask.Token(Guest).Scale(.3f).Move(0, .15f, 4.1f));
        return ShotModels.Alone("Missile", rocket, null, 1.5f);
    }

    /// <summary>Two hundred long: the greatest rocket of the feast, with a face as large as a house door.</summary>
    public static ModelData Heavy()
    {
        var rocket = Rocket(21, 96).Add(Mask.Token(Guest).Scale(5.6f).Move(0, 2, 78));
        // A belt of small lanterns.
        for (int i = 0; i < 8; i++)
        {
            var lamp = Lantern(Livery.Ember, Guest.Stripe, 5, .14f, (0, -5.5f), (3.6f, -3), (4, 2), (2, 5.5f), (0, 5.5f));
            rocket.Add(lamp.Move(0, 25.5f, 8).RotZ(i * 45 + 22.5f));
        }
        return ShotModels.Alone("Missile", rocket, null, 26, 40);
    }

    /// <summary>A lantern with a face that falls nose first, fifteen long.</summary>
    public static ModelData Bomb()
    {
        var bomb = Lantern(Guest.Coat, Guest.Stripe, 8, .1f, (0, -6), (3, -5.4f), (5.4f, -1.5f), (5.6f, 2), (3.6f, 5), (0, 5.8f)).RotX(90);
        bomb.Add(Mask.Token(Guest).Scale(.92f).Move(0, 0, 4.2f));
        bomb.Add(Lathe(Guest.Rib, 10, (2.2f, -6.2f), (3.3f, -6), (3.3f, -5), (2.6f, -4.7f)).RotX(90));
        for (int i = 0; i < 4; i++) bomb.Add(Fin(7).Move(0, 0, -5).RotZ(i * 90 + 45));
        return ShotModels.Alone("Bomb", bomb, null, 3);
    }

    /// <summary>A striped paper body between a rim for the face and four fans.</summary>
    /// <param name="half">Half its length.</param>
    private static Solid Rocket(float radius, float half)
    {
        float r = radius;
        var rocket = Lantern(Guest.Coat, Guest.Stripe, 8, .09f, (r * .5f, -half * .95f), (r * .85f, -half * .8f), (r, -half * .2f), (r * 1.15f, half * .35f), (r * 1.2f, half * .68f), (r * .8f, half * .8f)).RotX(90);
        rocket.Add(Lathe(Guest.Rib, 14, (r * 1.1f, half * .6f), (r * 1.32f, half * .64f), (r * 1.32f, half * .72f), (r * 1.05f, half * .76f)).RotX(90));
        rocket.Add(Lathe(Livery.Fire, 10, (0, -half * .9f), (r * .45f, -half * .9f)).RotX(90).RotY(180).Move(0, 0, -half * 1.8f));
        rocket.Add(Lathe(Livery.Joint, 10, (r * .45f, -half * .9f), (r * .7f, -half), (r * .8f, -half), (r * .7f, -half * .8f)).RotX(90));
        for (int i = 0; i < 4; i++) rocket.Add(Fin(r * 3.1f).Move(0, 0, -half * .62f).RotZ(i * 90 + 45));
        return rocket;
    }

    /// <summary>An open fan that stands out behind, its carmine lining to both sides.</summary>
    private static Solid Fin(float length) =>
        Wing(Guest with { Cloth = Guest.Lining }, 4, 12, 64, Through(length * .7f, length, length * .9f), .3f, .05f).RotX(90).RotZ(90).Scale(1, 1, -1).Mirrored();
}
