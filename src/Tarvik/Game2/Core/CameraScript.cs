using Tarvik.Engine;

namespace Tarvik;

/// <summary>Game two's camera: behind the robot, free, on scripted shots.</summary>
public sealed partial class CameraScript : Component
{
}
