using Tarvik.Engine;

namespace Tarvik;

/// <summary>The line and the light of one electric arc. It hides itself one frame after its owner stops recording it.</summary>
public sealed class Tvk1LaserScript : Component
{
    /// <summary>Most points of any arc.</summary>
    public const int MaxPoints = 18;

    private LineRenderer line = null!;

    public Light l = null!;
    public Material Mat = null!;
    public int Mode;
    public int NbPoint;
    public Color col = Color.Black;

    /// <summary>2 recorded in this frame, 1 in the last one, 0 hidden.</summary>
    public new int Enabled;

    /// <summary>Materials of electric lines and of beams.</summary>
    public required Material MatLaser;
    public required Material MatBeam;

    public void UpdateArcElectrique(Tvk1ArcElectric.ARC_ELECTRIQUE a)
    {
        if (Mode != a.Spr)
        {
            Mode = a.Spr;
            Mat = Mode != 0 ? MatBeam : MatLaser;
            line.Material = Mat;
        }
        NbPoint = a.Nb_Point;
        // It ends where it would come nearer to the camera than the robot, and fill the picture.
        line.Count = 1;
        while (line.Count < NbPoint && Tvk1Camera.PresenceAt(a.Point[line.Count].pos_univers) > 0) line.Count++;
        if ((a.rgb.ToVector() - col.ToVector()).LengthSquared() >= 1e-10f)
        {
            col = a.rgb;
            l.Color = col;
            line.StartColor = col;
            line.EndColor = col;
        }
        for (int i = 0; i < NbPoint; i++) line.Points[i] = a.Point[i].pos;
        line.Width = 2 * a.Epaisseur;
    }

    public void RecordArcElectrique(Tvk1ArcElectric.ARC_ELECTRIQUE a)
    {
        if (Enabled == 0) line.Object.SetActiveWithChildren(true);
        Enabled = 2;
    }

    protected override void Awake()
    {
        line = Object.GetComponentInChildren<LineRenderer>()!;
        l = Object.GetComponentInChildren<Light>()!;
        Mat = MatLaser;
    }

    protected override void Step()
    {
        if (Enabled > 0 && --Enabled == 0) line.Object.SetActiveWithChildren(false);
    }
}
