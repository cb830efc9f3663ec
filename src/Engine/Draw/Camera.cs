using System.Numerics;

namespace Tarvik.Engine;

/// <summary>What a camera does to the picture before it draws.</summary>
public enum ClearMode : byte
{
    Sky,
    SolidColor,
    DepthOnly,
    Nothing,
}

/// <summary>Looks along its object's +z. All cameras draw into one shared picture, in their order.</summary>
public sealed class Camera : Component
{
    /// <summary>Vertical, in degrees.</summary>
    public float FieldOfView { get; set; } = 60;

    public float Near { get; set; } = 0.3f;

    public float Far { get; set; } = 1000;

    public bool Orthographic { get; set; }

    /// <summary>Half the height of an orthographic view.</summary>
    public float OrthographicSize { get; set; } = 5;

    public float Aspect { get; set; } = 1.6f;

    /// <summary>Lower ones draw first.</summary>
    public float Order { get; set; }

    /// <summary>Bits of the object layers that it sees.</summary>
    public int CullingMask { get; set; } = -1;

    public ClearMode ClearMode { get; set; } = ClearMode.SolidColor;

    public Color Background { get; set; } = Color.Black;

    /// <summary>Left, bottom, width and height as fractions of the picture.</summary>
    public Vector4 Viewport { get; set; } = new(0, 0, 1, 1);

    /// <summary>Which layers would get pointer events through this camera; scene objects take none.</summary>
    public int EventMask { get; set; } = -1;

    public bool AllowHdr { get; set; } = true;

    /// <summary>The figure that the player must see: what stands between this and the camera is drawn thinly.</summary>
    public SceneObject? Subject { get; set; }

    /// <summary>Others of its kind, on the same layer, may stand before the subject: only what hangs on it is never in the way.</summary>
    public bool IsSubjectInCrowd { get; set; }

    /// <summary>How far the subject reaches from its place.</summary>
    public float SubjectRadius { get; set; } = 14;

    /// <summary>Whether image effects may read the scene's depth.</summary>
    public bool RendersDepthTexture { get; set; }

    /// <summary>Its picture goes there instead of onto the shared one.</summary>
    public RenderTexture? TargetTexture { get; set; }

    /// <summary>From the world into the camera's frame: x right, y up, z the depth in front.</summary>
    public Matrix4x4 WorldToCamera
    {
        get
        {
            // The camera's scale must not distort the picture.
            var pose = Matrix4x4.CreateFromQuaternion(Object.Rotation);
            pose.Translation = Object.Position;
            return Matrix4x4.Invert(pose, out var inverse) ? inverse : Matrix4x4.Identity;
        }
    }

    /// <summary>From the camera's frame to clip space with depth 0 to 1.</summary>
    public Matrix4x4 Projection => Orthographic
        ? Matrix4x4.CreateOrthographicLeftHanded(OrthographicSize * 2 * Aspect, OrthographicSize * 2, Near, Far)
        : Matrix4x4.CreatePerspectiveFieldOfViewLeftHanded(FieldOfView * Maths.DegreesToRadians, Aspect, Near, Far);

    /// <summary>x and y from 0 at the bottom-left to 1, z the signed distance in front.</summary>
    public Vector3 WorldToViewport(Vector3 point)
    {
        var local = Vector3.Transform(point, WorldToCamera);
        var clip = Vector4.Transform(new Vector4(local, 1), Projection);
        float w = MathF.Abs(clip.W) < 1e-6f ? 1e-6f : clip.W;
        return new Vector3(clip.X / w * 0.5f + 0.5f, clip.Y / w * 0.5f + 0.5f, local.Z);
    }

    /// <summary>Pixels of the picture from its bottom-left corner, and the depth in front.</summary>
    public Vector3 WorldToScreen(Vector3 point)
    {
        var v = WorldToViewport(point);
        return new Vector3(v.X * Display.Width, v.Y * Display.Height, v.Z);
    }

    /// <summary>The point that many units in front which is seen at a place of the view: x and y from 0 at the bottom-left to 1.</summary>
    public Vector3 ViewportToWorld(Vector3 place)
    {
        float high = Orthographic ? OrthographicSize : MathF.Tan(FieldOfView * Maths.DegreesToRadians / 2) * place.Z;
        var local = new Vector3((place.X * 2 - 1) * high * Aspect, (place.Y * 2 - 1) * high, place.Z);
        return Object.Position + Vector3.Transform(local, Object.Rotation);
    }

    /// <summary>The way back from <see cref="WorldToScreen"/>.</summary>
    public Vector3 ScreenToWorld(Vector3 place) =>
        ViewportToWorld(place with { X = place.X / Display.Width, Y = place.Y / Display.Height });

    /// <summary>Takes over all settings of another camera; its place and its effects are its object's.</summary>
    public void CopyFrom(Camera other)
    {
        (FieldOfView, Near, Far, Orthographic, OrthographicSize, Aspect) =
            (other.FieldOfView, other.Near, other.Far, other.Orthographic, other.OrthographicSize, other.Aspect);
        (Order, CullingMask, ClearMode, Background, Viewport) = (other.Order, other.CullingMask, other.ClearMode, other.Background, other.Viewport);
        (EventMask, AllowHdr, RendersDepthTexture, TargetTexture) = (other.EventMask, other.AllowHdr, other.RendersDepthTexture, other.TargetTexture);
    }

    protected internal override void OnEnable() => Graphics.CameraList.Add(this);

    protected internal override void OnDisable() => Graphics.CameraList.Remove(this);
}
