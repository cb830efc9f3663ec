/*
 * Puts the courses of six levels into the content catalog, three entries to a level, and lists the
 * same courses in All. Each entry pairs a name with a function that turns the course into bytes
 * through CourseData, so Register itself encodes nothing: the work is done when such a function is
 * called.
 */
namespace Tarvik.Content;

/// <summary>Game one's courses: for each level its rail, its ground and the spheres of its scenery.</summary>
public sealed class CourseModule : IContentModule
{
    /// <summary>
    /// Each read makes a new array, in which level n has index n - 1.
    /// </summary>
    public static Course[] All => [Level1.Course, Level2.Course, Level3.Course, Level4.Course, Level5.Course, Level6.Course];

    public void Register(ContentCatalog catalog)
    {
        // The ending tells the content: pth the rail, zon the ground, sph the spheres. A further
        // level needs all three here and its place in All.
        catalog.Bytes("Level1_pth", () => CourseData.Rail(Level1.Course));
        catalog.Bytes("Level1_zon", () => CourseData.Ground(Level1.Course));
        catalog.Bytes("Level1_sph", () => CourseData.Spheres(Level1.Course));
        catalog.Bytes("Level2_pth", () => CourseData.Rail(Level2.Course));
        catalog.Bytes("Level2_zon", () => CourseData.Ground(Level2.Course));
        catalog.Bytes("Level2_sph", () => CourseData.Spheres(Level2.Course));
        catalog.Bytes("Level3_pth", () => CourseData.Rail(Level3.Course));
        catalog.Bytes("Level3_zon", () => CourseData.Ground(Level3.Course));
        catalog.Bytes("Level3_sph", () => CourseData.Spheres(Level3.Course));
        catalog.Bytes("Level4_pth", () => CourseData.Rail(Level4.Course));
        catalog.Bytes("Level4_zon", () => CourseData.Ground(Level4.Course));
        catalog.Bytes("Level4_sph", () => CourseData.Spheres(Level4.Course));
        catalog.Bytes("Level5_pth", () => CourseData.Rail(Level5.Course));
        catalog.Bytes("Level5_zon", () => CourseData.Ground(Level5.Course));
        catalog.Bytes("Level5_sph", () => CourseData.Spheres(Level5.Course));
        catalog.Bytes("Level6_pth", () => CourseData.Rail(Level6.Course));
        catalog.Bytes("Level6_zon", () => CourseData.Ground(Level6.Course));
        catalog.Bytes("Level6_sph", () => CourseData.Spheres(Level6.Course));

    }
}
