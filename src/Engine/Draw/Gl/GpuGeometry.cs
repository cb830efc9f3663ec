/*
 * Keeps a mesh's vertices and indices in OpenGL buffers and draws ranges of them as triangles. Of
 * is the way in: it reuses the object stored in the geometry's Gpu field, or builds one if there
 * is none or it belongs to another device. A Mesh is uploaded while it is built; a DynamicMesh
 * gets only its indices then, and its vertices in Upload, which Of runs on each call. So Of has to
 * run after a change to the mesh and before Draw.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using Silk.NET.OpenGL;

namespace Tarvik.Engine;

/// <summary>A mesh on the graphics card.</summary>
internal sealed unsafe class GpuGeometry : GpuObject
{
    private const int ReachStep = 6;

    private readonly uint vertexArray;
    private readonly uint vertices;
    private readonly uint indices;

    /// <summary>For meshes that are rewritten: how many vertices the first indices need.</summary>
    private readonly int[]? reach;
    private int version = -1;
    private int uploaded;

    private GpuGeometry(GlDevice device) : base(device)
    {
        vertexArray = device.MakeVertexArray();
        vertices = device.MakeBuffer();
        indices = device.MakeBuffer();
        // The vertex array records the element buffer that is bound with it, and each Attribute
        // call records the current ArrayBuffer. Both stay bound because the constructors that
        // chain to this one go on to fill them.
        device.Gl.BindVertexArray(vertexArray);
        device.Gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertices);
        device.Gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, indices);
    }

    private GpuGeometry(GlDevice device, MeshData data) : this(device)
    {
        var gl = device.Gl;
        gl.BufferData<Vertex>(BufferTargetARB.ArrayBuffer, data.Vertices, BufferUsageARB.StaticDraw);
        gl.BufferData<int>(BufferTargetARB.ElementArrayBuffer, data.Indices, BufferUsageARB.StaticDraw);
        uint stride = (uint)sizeof(Vertex);
        // Offsets are bytes into Vertex and must follow its field layout; the last two attributes
        // are four bytes each, normalized from 0..255 to 0..1.
        Attribute(0, 3, VertexAttribPointerType.Float, false, stride, 0);
        Attribute(1, 3, VertexAttribPointerType.Float, false, stride, 12);
        Attribute(2, 3, VertexAttribPointerType.Float, false, stride, 24);
        Attribute(3, 2, VertexAttribPointerType.Float, false, stride, 36);
        Attribute(4, 4, VertexAttribPointerType.UnsignedByte, true, stride, 44);
        Attribute(5, 4, VertexAttribPointerType.UnsignedByte, true, stride, 48);
    }

    private GpuGeometry(GlDevice device, DynamicMesh mesh) : this(device)
    {
        device.Gl.BufferData<int>(BufferTargetARB.ElementArrayBuffer, mesh.Indices, BufferUsageARB.StaticDraw);
        // Positions, texture coordinates and colours stand one after another, each as its array has them.
        int count = mesh.Positions.Length;
        // With 100 positions the texture coordinates start at byte 1200 and the colours at 2000.
        // These offsets are fixed here, so Positions must keep its length.
        Attribute(0, 3, VertexAttribPointerType.Float, false, 12, 0);
        Attribute(3, 2, VertexAttribPointerType.Float, false, 8, 12 * count);
        Attribute(4, 4, VertexAttribPointerType.UnsignedByte, true, 4, 20 * count);
        // How many vertices the first 0, 6, 12... indices reach.
        reach = new int[(mesh.Indices.Length + ReachStep - 1) / ReachStep + 1];
        int highest = 0;
        for (int i = 0; i < mesh.Indices.Length; i++)
        {
            // Index 3 needs 4 vertices, hence the + 1. Indices 0 1 2 0 2 3 and then 4 5 6 4 6 7
            // give a reach of 0, 4, 8.
            highest = Math.Max(highest, mesh.Indices[i] + 1);
            reach[i / ReachStep + 1] = highest;
        }
    }

    /// <summary>The mesh with its latest changes, ready to be drawn.</summary>
    public static GpuGeometry Of(GlDevice device, Geometry geometry)
    {
        // Unsafe.As casts without a check, so Gpu must hold a GpuGeometry or null.
        var known = Unsafe.As<GpuGeometry?>(geometry.Gpu);
        if (known == null || known.Device != device)
        {
            known = geometry is Mesh mesh ? new GpuGeometry(device, mesh.Data) : new GpuGeometry(device, (DynamicMesh)geometry);
            geometry.Gpu = known;
        }
        if (geometry is DynamicMesh written) known.Upload(written);
        return known;
    }

    public void Draw(int firstIndex, int count)
    {
        Device.Gl.BindVertexArray(vertexArray);
        // The last argument is an offset in bytes into the vertex array's element buffer:
        // firstIndex 6 becomes 24.
        Device.Gl.DrawElements(PrimitiveType.Triangles, (uint)count, DrawElementsType.UnsignedInt, (void*)(firstIndex * sizeof(int)));
    }

    public override void Delete()
    {
        Device.DeleteVertexArray(vertexArray);
        Device.DeleteBuffer(vertices);
        Device.DeleteBuffer(indices);
    }

    private void Upload(DynamicMesh mesh)
    {
        // Rounds up to a whole step, so 7 indices look up entry 2; Min keeps a larger IndexCount
        // inside the table.
        int used = reach![Math.Min((mesh.IndexCount + ReachStep - 1) / ReachStep, reach.Length - 1)];
        // An unchanged mesh still goes up again when its IndexCount has grown to need more
        // vertices than the last upload sent.
        if (version == mesh.Version && used <= uploaded) return;
        version = mesh.Version;
        uploaded = used;
        if (used == 0) return;
        // The card may still be drawing the last picture from the old storage, so it gets a new one. That starts
        // empty: all that is drawn goes up, not just what was written last.
        int count = mesh.Positions.Length;
        var gl = Device.Gl;
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertices);
        gl.BufferData(BufferTargetARB.ArrayBuffer, (nuint)(24 * count), null, BufferUsageARB.StreamDraw);
        fixed (Vector3* positions = mesh.Positions) gl.BufferSubData(BufferTargetARB.ArrayBuffer, 0, (nuint)(12 * used), positions);
        fixed (Vector2* uvs = mesh.Uvs) gl.BufferSubData(BufferTargetARB.ArrayBuffer, 12 * count, (nuint)(8 * used), uvs);
        fixed (Color32* colors = mesh.Colors) gl.BufferSubData(BufferTargetARB.ArrayBuffer, 20 * count, (nuint)(4 * used), colors);
        RenderStats.UploadedBytes += 24 * used;
    }

    private void Attribute(uint index, int size, VertexAttribPointerType type, bool normalized, uint stride, int offset)
    {
        Device.Gl.EnableVertexAttribArray(index);
        Device.Gl.VertexAttribPointer(index, size, type, normalized, stride, (void*)offset);
    }
}
