namespace Tarvik;

/// <summary>Air between two percents of a course, both included.</summary>
/// <param name="Near">Distances in hundredths of a unit; the fog may begin behind the camera.</param>
/// <param name="R">Colour from 0 to 255.</param>
/// <param name="ShadowsOff">No shadows on the ground.</param>
internal readonly record struct Air(
    int From, int To, float Near, float Far, float R, float G, float B, int Sky = 0, int Snow = 0, int ShadowsOff = 0);
