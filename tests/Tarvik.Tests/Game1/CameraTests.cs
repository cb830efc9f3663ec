/*
 * Tests the camera's angle and movement arithmetic on plain numbers, then the camera itself in a
 * running level. The level tests place the camera or shake it by hand and call gere_camera
 * directly, so nothing else in the world moves between setting and result.
 */
using System.Numerics;

namespace Tarvik.Tests.Game1;

public class CameraTests
{
    /// <summary>
    /// 190 comes out as 190 - 360 = -170, while 180 keeps its sign. 720 needs more than one turn
    /// taken off.
    /// </summary>
    [Theory]
    [InlineData(180, 180)]
    [InlineData(190, -170)]
    [InlineData(-190, 170)]
    [InlineData(720, 0)]
    public void AnglesComeOutBetweenMinus180And180(float angle, float expected) =>
        Assert.Equal(expected, Tvk1Camera.calcul_delta_angle(angle), 0.001f);

    /// <summary>
    /// From 350 to 10 is +20, and half of that gives 360, which is not folded back to 0. A part of
    /// 2 is held to the whole way: 10 - 20 = -10.
    /// </summary>
    [Theory]
    [InlineData(350, 10, 0.5f, 360)]
    [InlineData(10, 350, 2, -10)]
    public void TurnsGoTheShorterWay(float from, float to, float part, float expected) =>
        Assert.Equal(expected, Tvk1Camera.compense_delta_angle(from, to, part), 0.001f);

    /// <summary>
    /// A gap no wider than the step lands exactly on the target. A wider one moves by one step, up
    /// or down.
    /// </summary>
    [Theory]
    [InlineData(5, 6, 1, 6)]
    [InlineData(5, 5.5f, 1, 5.5f)]
    [InlineData(5, 9, 1, 6)]
    [InlineData(5, 1, 1, 4)]
    public void MovesStopOnTheirTarget(float from, float to, float step, float expected) =>
        Assert.Equal(expected, Tvk1Camera.compense_delta_fl2(from, to, step));

    [Fact]
    public void AimsAreMeasuredFromStraightAheadToTheRight()
    {
        Assert.Equal(0, Tvk1Camera.calcul_angle_visee_vector(Vector3.Zero, new Vector3(0, 5, 10)), 0.01f);
        Assert.Equal(90, Tvk1Camera.calcul_angle_visee_vector(Vector3.Zero, new Vector3(10, -5, 0)), 0.01f);
        var angles = new Vector3(7);
        // A target this close gives no direction, so the call returns 0 and leaves the angles as
        // they were.
        Assert.Equal(0, Tvk1Camera.calcul_angle_alignement_vector_2_angles(Vector3.Zero, new Vector3(0.05f, 0, 0), ref angles, 0));
        Assert.Equal(new Vector3(7), angles);
        Assert.Equal(1, Tvk1Camera.calcul_angle_alignement_vector_2_angles(Vector3.Zero, new Vector3(0, -10, 10), ref angles, 1));
        // Ten down over ten ahead is 45 degrees, so looking down counts as positive.
        Assert.Equal(45, angles.X, 0.01f);
    }

    /// <summary>It follows the robot in depth at once, but to the side only when it is far off.</summary>
    [Fact]
    public void TheCameraLeavesTheRobotRoom()
    {
        LevelScene.Start();
        LevelScene.Step(400);
        var camera = Tvk1Camera.The_Camera;
        var robot = GV.The_Heros.ox.Position;
        // At 24 to the side the camera may stay where it is. At 30 it is too far off and is drawn
        // in to 20.
        foreach (var (off, expected) in ((float, float)[])[(24, 24), (30, 20)])
        {
            camera.Pos_univers = robot + new Vector3(-off, 0, -35);
            // Speed left from the case before would carry over into this one.
            camera.Current_Vitesse = default;
            Tvk1Camera.gere_camera(0);
            Assert.Equal(robot.X - expected, camera.Destination_Souhaitee.X, 0.3f);
            Assert.Equal(robot.Z - 35, camera.Destination_Souhaitee.Z, 0.3f);
        }
    }

    [Fact]
    public void AShakeEndsAfterItsFrames()
    {
        LevelScene.Start();
        GV.Operator_Shake_Screen_Robot = 3;
        Tvk1Camera.Set_Camera_Choc_Robot(300, 10);
        float widest = 0;
        for (int i = 0; i < 30; i++)
        {
            Tvk1Camera.gere_camera(0);
            widest = MathF.Max(widest, Vector3.Distance(Tarvik1GameController.TheCamera.Position, Tvk1Camera.The_Camera.Pos_univers));
        }
        // The lower bound catches a shake that never began, which the checks for zero below would
        // let pass.
        Assert.InRange(widest, 0.1f, 0.7f);
        Assert.Equal(0, Tvk1Camera.The_Camera.Force_Camera_Choc);
        Assert.Equal(default, Tvk1Camera.The_Camera.Pos_univers_Choc);
    }
}
