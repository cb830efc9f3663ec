using System.Numerics;
using Tarvik.Engine;

namespace Tarvik;

/// <summary>One thing that can be locked on.</summary>
public struct LockInfo
{
    /// <summary>Null in a free place.</summary>
    public SceneObject? target;

    /// <summary>0 not locked, else milliseconds since, plus 1.</summary>
    public int phase;

    /// <summary>Seen, before the camera and near enough in this frame.</summary>
    public bool canbelocked;

    /// <summary>From where the mark flies in.</summary>
    public Vector3 Cible_Start;

    /// <summary>On the screen of 1280 × 800, and how deep.</summary>
    public Vector3 Cible_Destination2D;
    public Vector3 Cible_Destination;
    public Vector3 PosRel;

    /// <summary>It can be locked up to this depth.</summary>
    public float RangeZ;
    public float Scale;

    /// <summary>What its owner must know to speak about it.</summary>
    public int LockedID;
    public bool MissileIsLaunched;
    public bool MissileLocked;
    public bool NeedSound;

    /// <summary>-1 ordinary, 0 a barrel, 100 a missile of the first boss.</summary>
    public int WhatType;

    // For blows on the ground.
    public float GROUND_priority;
    public bool GROUND_in_area;
    public float GROUND_distance_heros;
    public float GROUND_angle_path;
    public float GROUND_orientation_coef;
    public Quaternion GROUND_totarget;

    /// <summary>What the robot is doing to it; -1 nothing.</summary>
    public int Action;

    /// <summary>Raises the point.</summary>
    public float OffsetY;

    /// <summary>Pulls the mark towards the camera.</summary>
    public float OffsetZ;
    public bool Visible;
    public bool UseColliderCenter;

    /// <summary>One of the robot's cannons aims at it already.</summary>
    public bool CannonTarget;
}
