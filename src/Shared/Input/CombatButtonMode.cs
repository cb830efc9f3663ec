namespace Tarvik;

/// <summary>Which attack buttons the touch controls show.</summary>
public enum CombatButtonMode
{
    None = -1,
    Tarvik1 = 0,
    Tarvik2Air = 1,
    Tarvik2GroundRanged = 2,
    Tarvik2GroundMelee = 3,
    Tarvik2VehicleBike = 4,
    Tarvik2VehicleBuggy = 5,
    Tarvik2VehicleTourrelle = 6,
}
