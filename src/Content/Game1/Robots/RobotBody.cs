using System.Numerics;
using Tarvik.Content.Kit;

namespace Tarvik.Content.Models.Robots;

/// <summary>
/// What a robot is put together from. It is modelled standing, 18 units tall, looking to +z; of limbs only the right one,
/// at +x. All robots have the same parts, because one animation moves them all.
/// </summary>
internal sealed class RobotBody
{
    /// <summary>A part, the point about which it turns, and its jet flame.</summary>
    public readonly record struct Piece(Vector3 Pivot, Solid Shape, Solid? Flame = null);

    public required Piece Pelvis { get; init; }

    public required Piece Chest { get; init; }

    public required Piece Head { get; init; }

    public required Piece Pack { get; init; }

    /// <summary>Its pivot is the mouth of the nozzle, where the game lets sparks fly.</summary>
    public required Piece Jet { get; init; }

    public required Piece Wing { get; init; }

    public required Piece Shoulder { get; init; }

    public required Piece UpperArm { get; init; }

    public required Piece Forearm { get; init; }

    /// <summary>Closed around the gun's grip, which lies along z.</summary>
    public required Piece Fist { get; init; }

    public required Piece OpenHand { get; init; }

    /// <summary>Points along -y like the hanging hand; its muzzle is 6 below the wrist and 1.2 before it.</summary>
    public required Solid Gun { get; init; }

    public required Piece Thigh { get; init; }

    public required Piece Shin { get; init; }

    public required Piece Foot { get; init; }

    /// <summary>How it flies: worked into the model, so that in flight no part is turned.</summary>
    public required Pose Flight { get; init; }

    public Rig ToRig(string name)
    {
        var rig = new Rig { Rest = Flight };
        RigPart Add(string part, string parent, Piece piece) => rig.Add(part, parent, piece.Pivot, piece.Shape, piece.Flame);
        void Pair(string part, string parent, Piece piece) => rig.Pair(part, parent, piece.Pivot, piece.Shape, piece.Flame);

        rig.Add(name, null, Pelvis.Pivot);
        Add("BASSIN", name, Pelvis);
        Add("TORSE", "BASSIN", Chest);
        Add("TETE", "TORSE", Head);
        Add("DOS", "TORSE", Pack);
        Pair("TUY*", "DOS", Jet);
        Pair("AILE*", "DOS", Wing);
        Pair("EPAULE*", "TORSE", Shoulder);
        Pair("BRAS*", "TORSE", UpperArm);
        Pair("AVBRAS*", "BRAS*", Forearm);
        Add("MAING", "AVBRASG", new Piece(OpenHand.Pivot with { X = -OpenHand.Pivot.X }, OpenHand.Shape.Mirrored()));

        // The wrist holds the gun level, so that the hand itself is unturned in flight.
        var wrist = rig.Add("POIGNETD", "AVBRASD", Fist.Pivot);
        wrist.IsSteady = true;
        wrist.TurnsAxes = true;
        var hand = rig.Add("MAIND", "POIGNETD", Fist.Pivot, Fist.Shape.Add(Gun));
        hand.TurnsAxes = true;

        Pair("CUISSE*", "BASSIN", Thigh);
        Pair("JAMBE*", "CUISSE*", Shin);
        Pair("PIED*", "JAMBE*", Foot);
        return rig;
    }
}
