using Tarvik.Engine;

namespace Tarvik.Content;

/// <summary>All that is seen of the last fortress.</summary>
internal static class FortressRoom
{
    public static ModelData Build()
    {
        var place = new StageSet("Fortress", new Wayside(Level6.Course));
        Trench.Build(place);
        ReactorHall.Build(place);
        Foundry.Build(place);
        Shaft.Build(place);
        Crater.Build(place);
        Gates.Build(place);
        AddObstacles(place);
        return place.Finish();
    }

    /// <summary>Whatever the course has in the way is a rod of fire or a pipe.</summary>
    private static void AddObstacles(StageSet place)
    {
        foreach (var o in Level6.Course.Obstacles)
        {
            if (o.Kind == ObstacleKind.Beam)
            {
                place.Join(Mesh.From(FortressShapes.Pipe(o.From, o.To, o.Radius)));
                continue;
            }
            float height = o.To.Y - o.From.Y;
            var fire = o.From.Z is > 2000 and < 3600 ? FortressPaints.Charge : FortressPaints.Ember;
            place.Join(FortressShapes.Shaded(Mesh.From(FortressShapes.Rod(o.Radius, height, fire)), 0, 70).Move(o.From));
        }
    }
}
