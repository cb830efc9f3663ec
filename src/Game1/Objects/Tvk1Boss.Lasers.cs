using System.Numerics;
using BOSS_STRUCTURE = Tarvik.Tvk1Insert.BOSS_STRUCTURE;

namespace Tarvik;

public abstract partial class Tvk1Boss
{
    private const int LaserPoints = 18;
    private const float LaserGrowth = 15 / 18f;

    /// <summary>Adds a beam or an arc, with the sphere that runs along it.</summary>
    protected void AddLaser(BOSS_STRUCTURE b, int style, float r, float g, float bl, float radius)
    {
        b.Laser = [.. b.Laser, Tvk1ArcElectric.request_arc_electrique(LaserPoints, style, r, g, bl)];
        var sphere = Tvk1Collisio.request_objet_collision_directe(GV.Difficulty_Collision_Accuracy * radius, GV.TEXTURE_fer);
        sphere.Peut_Toucher_Heros = 1;
        sphere.Qui = (ushort)(100 + Qui);
        sphere.Force = (uint)GV.Difficulty_Force;
        b.Laser_Collision = [.. b.Laser_Collision, sphere];
    }

    /// <summary>Straight at the robot at first, then after it by an eighth every fourth frame.</summary>
    protected static void FollowWithLasers(BOSS_STRUCTURE b, Vector3 from)
    {
        if (b.Cpt == 0) Tvk1Camera.calcul_angle_alignement_vector_2_angles(from, HerosPosition, ref b.Laser_Rot, 0.02f);
        if ((b.Cpt & 3) == 3)
        {
            var fresh = b.Laser_Rot;
            Tvk1Camera.calcul_angle_alignement_vector_2_angles(from, HerosPosition, ref fresh, 0.02f);
            b.Laser_Rot.Y = Tvk1Camera.compense_delta_angle(b.Laser_Rot.Y, fresh.Y, 0.125f);
            b.Laser_Rot.X = Tvk1Camera.compense_delta_angle(b.Laser_Rot.X, fresh.X, 0.125f);
        }
        b.Cpt++;
        b.Cptf += GV.Difficulty_Speed_Boss;
    }

    /// <summary>One frame of one laser: it is drawn, crackles and hurts.</summary>
    /// <param name="angles">In degrees.</param>
    /// <param name="growth">Up to 32 and a little more: some 450 units.</param>
    /// <returns>Where it hurts in this frame.</returns>
    protected static Vector3 FireLaser(
        BOSS_STRUCTURE b, int i, Vector3 from, Vector3 angles, float growth, float jitter, float thickness, bool isBeam,
        Vector3? soundAt = null)
    {
        var laser = b.Laser[i];
        laser.q = Engine.Maths.Euler(angles);
        for (int k = 1; k < LaserPoints; k += 2) Tvk1ArcElectric.set_key_arc_electrique(laser, k, 0, 0, growth * LaserGrowth * k);
        Tvk1ArcElectric.update_arc_electrique(laser, from, jitter, thickness);
        if (isBeam) Tvk1ArcElectric.record_beam_electrique(laser, true);
        else Tvk1ArcElectric.record_arc_electrique(laser);
        if ((Frame & 7) == 0)
            Tarvik1GameController.PlayExtra3D(
                soundAt ?? laser.Point[LaserPoints - 1].pos_univers, Game.SAMPLE_impact, 0.5f, -(3800 + (GV.my_rand() & 255)), false);
        var hurts = laser.Point[Frame % laser.Nb_Point].pos_univers;
        b.Laser_Collision[i].Liste_Objet[0].DirectPos = hurts;
        Tvk1Collisio.record_objet_collision_offensive(b.Laser_Collision[i]);
        return hurts;
    }

    /// <summary>Four parallel lasers from a table of places around a part.</summary>
    /// <param name="starts">x, y and z of each, y down.</param>
    protected static void FireFourLasers(BOSS_STRUCTURE b, int part, float[] starts, float scale)
    {
        for (int i = 0; i < 4; i++)
        {
            var offset = new Vector3(starts[3 * i], -starts[3 * i + 1], starts[3 * i + 2]) * scale;
            FireLaser(b, i, Muzzle(b, part, offset), b.Laser_Rot, MathF.Min(b.Cptf, 32), 5, 1.6f, false);
        }
    }

    /// <summary>The aim, trembling by a degree or so.</summary>
    protected static Vector3 Trembling(Vector3 angles)
    {
        const float Half = 675 / 512f;
        float x = -Half + (GV.my_rand() & 31) * 360 / 4096f;
        float y = -Half + (GV.my_rand() & 31) * 360 / 4096f;
        return angles + new Vector3(x, y, 0);
    }
}
