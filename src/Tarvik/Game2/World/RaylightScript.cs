using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>A shaft of light.</summary>
public sealed partial class RaylightScript : Component
{
    /// <param name="end">Where on the path it goes out, in thousandths.</param>
    public void Init(Vector3 p, Vector3 poslight, float range, Quaternion q, int end, float zoomx1, float zoomx2, float zoomy, Color lightc, Color chaut, Color cbas, int intensity, bool flip) =>
        throw new NotImplementedException();
}
