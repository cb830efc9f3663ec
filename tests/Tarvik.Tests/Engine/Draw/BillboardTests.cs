using System.Numerics;
using Tarvik.Engine;

namespace Tarvik.Tests;

public class BillboardTests
{
    /// <summary>Fire on the ground is seen whole: what lies under the ground comes up on the line from the eye.</summary>
    [Theory]
    [InlineData(-30, -40, -30, "the part below the ground lies on it")]
    [InlineData(-30, -10, -10, "the part above stays")]
    [InlineData(5, -10, -10, "seen from below the ground nothing changes")]
    [InlineData(-2, -40, -10, "just above the ground it doesn't come all the way to the eye")]
    public void CornersKeepTheirPlaceOnThePicture(float ground, float height, float becomes, string why)
    {
        var corner = new Vector3(8, height, 100);
        var bent = Billboard.OverGround(corner, height, ground);
        Assert.True(MathF.Abs(bent.Y - becomes) < 0.001f, why);
        Assert.Equal(Vector3.Zero, Vector3.Cross(corner, bent), (a, b) => Vector3.Distance(a, b) < 0.01f);
    }
}
