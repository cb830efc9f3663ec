/*
 * Hands the catalog one set of motion bytes and three robot models as factories, then has it
 * expect the same part names in each robot.
 */
namespace Tarvik.Content.Models.Robots;

/// <summary>The three robots of game one and the motions that they share.</summary>
public sealed class RobotModels : IContentModule
{
    /// <summary>
    /// One list serves the three robots, so a part renamed in one needs the same name in the
    /// others.
    /// </summary>
    private static readonly string[] AnimatedParts = ["TORSE", "MAIND", "MAING", "TETE", "BASSIN", "PIEDD", "PIEDG", "BRASD", "BRASG"];

    public void Register(ContentCatalog catalog)
    {
        catalog.Bytes("Heros_ani", () => RobotMotions.Build().ToBytes());
        catalog.Model("heros1prefab", () => StandardRobot.Build().Build(3, 4, 96));
        catalog.Model("heros2prefab", () => SwiftRobot.Build().Build(3, 4, 96));
        catalog.Model("heros3prefab", () => HeavyRobot.Build().Build(3, 4, 96));
        foreach (string robot in new[] { "heros1prefab", "heros2prefab", "heros3prefab" }) catalog.ExpectParts(robot, AnimatedParts);
    }
}
