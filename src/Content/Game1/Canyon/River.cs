using Tarvik.Content.Kit;

namespace Tarvik.Content;

/// <summary>The frozen river, a ribbon of ice in its bed.</summary>
internal static class River
{
    private const float Half = 30;

    public static Mesh Build()
    {
        var course = Level4.Course;
        var ribbon = Skin.Ground(CanyonPaints.River, (_, _) => 0, -Half, Half, Level4.Valley - 10, Level4.Edge + 4, 15)
            .Warp(p => new(course.CenterAt(p.Z).X + Level4.RiverAt(p.Z) + p.X, course.SectionAt(p.Z).Bottom - 1.6f, p.Z));
        return ribbon.ToMesh();
    }
}
