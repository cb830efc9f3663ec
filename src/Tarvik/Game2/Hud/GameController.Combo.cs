namespace Tarvik;

/// <summary>Hits in a row and what they pay.</summary>
public sealed partial class GameController
{
    /// <summary>A blow of the player has reached an enemy.</summary>
    public static void record_hit_bonus() => throw new NotImplementedException();

    /// <summary>The player was hurt: the row ends without pay.</summary>
    public static void reset_hit_bonus() => throw new NotImplementedException();

    /// <summary>Lets the shown score run towards the real one, late in the controller's frame.</summary>
    public static void RollScore() => throw new NotImplementedException();
}
