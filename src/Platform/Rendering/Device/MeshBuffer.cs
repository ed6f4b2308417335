/*
 * Holds the vertex array and buffers of one mesh and makes them anew when the mesh's version
 * changes. GraphicsDevice.BufferOf calls Update before it hands the buffer out, so Draw can rely
 * on the array being current. Old buffers are queued with the device instead of deleted here,
 * because the finalizer runs on a thread that doesn't own the OpenGL context.
 */
using System.Numerics;
using Murvel.Platform.Meshes;
using Raylib_cs;
using Mesh = Murvel.Platform.Meshes.Mesh;

namespace Murvel.Platform.Rendering;

/// <summary>A mesh's copy on the graphics card.</summary>
internal sealed unsafe class MeshBuffer(GraphicsDevice device)
{
    private uint _array;
    private uint _vertices;
    private uint _skin;
    private uint _secondUvs;
    private uint _indices;
    private int _version = -1;

    ~MeshBuffer() => Free();

    public GraphicsDevice Device => device;

    public void Update(Mesh mesh)
    {
        if (_version == mesh.Version)
            return;
        _version = mesh.Version;
        Free();
        // Asked before Upload reads the mesh's arrays, so that a mesh that came packed is left
        // packed.
        var wasPacked = mesh.IsPacked;
        Upload(mesh);
        if (wasPacked)
            mesh.Pack();
    }

    /// <summary>
    /// The range counts indices and total is the mesh's whole index count, which a range counted
    /// from the end needs.
    /// </summary>
    public void Draw(Range indices, int total, int instances)
    {
        var (first, count) = indices.GetOffsetAndLength(total);
        Rlgl.EnableVertexArray(_array);
        // No index buffer means that the mesh was uploaded corner by corner. Vertex n is then the
        // one that index n named, so the same range fits.
        if (_indices == 0)
            Rlgl.DrawVertexArrayInstanced(first, count, instances);
        else
            Rlgl.DrawVertexArrayElementsInstanced(first, count, null, instances);
    }

    /// <summary>Tells the array that is being set up where in its buffer the parts of a vertex lie.</summary>
    internal static void DescribeVertex()
    {
        // The offsets follow the layout of Vertex: three floats take 12 bytes, so the parts begin
        // at 0, 12, 24 and 32. A change to the struct has to be repeated here. The last four bytes
        // are normalized, so 255 reaches the shader as 1.
        Describe(0, 3, Rlgl.FLOAT, false, sizeof(Vertex), 0);
        Describe(2, 3, Rlgl.FLOAT, false, sizeof(Vertex), 12);
        Describe(1, 2, Rlgl.FLOAT, false, sizeof(Vertex), 24);
        Describe(3, 4, Rlgl.UNSIGNED_BYTE, true, sizeof(Vertex), 32);
    }

    internal static void Describe(uint place, int parts, int type, bool normalized, int stride, int offset)
    {
        Rlgl.SetVertexAttribute(place, parts, type, normalized, stride, offset);
        Rlgl.EnableVertexAttribute(place);
    }

    private void Upload(Mesh mesh)
    {
        // Bound before the buffers are made, because the array records the attributes and the
        // index buffer; Draw then binds nothing else.
        _array = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(_array);
        // Indices have 16 bits on the card: larger meshes go there corner by corner.
        if (mesh.Vertices.Length <= ushort.MaxValue + 1)
        {
            // 65,536 vertices still fit, since their highest index is 65,535.
            LoadVertices(mesh.Vertices, mesh.Skin?.Weights);
            LoadSecondUvs(mesh.SecondUvs);
            var indices = Array.ConvertAll(mesh.Indices, static index => (ushort)index);
            fixed (ushort* data = indices)
                _indices = Rlgl.LoadVertexBufferElement(data, indices.Length * sizeof(ushort), false);
        }
        else
        {
            // Shared vertices are copied for each corner, and skin weights and second UVs in the
            // same order, so all buffers stay in step.
            var (vertices, weights) = (mesh.Vertices, mesh.Skin?.Weights);
            LoadVertices(
                Array.ConvertAll(mesh.Indices, index => vertices[index]),
                weights is null ? null : Array.ConvertAll(mesh.Indices, index => weights[index]));
            LoadSecondUvs(mesh.SecondUvs is { } uvs ? Array.ConvertAll(mesh.Indices, index => uvs[index]) : null);
        }
        Rlgl.DisableVertexArray();
    }

    private void LoadVertices(Vertex[] vertices, SkinWeights[]? weights)
    {
        fixed (Vertex* data = vertices)
            _vertices = Rlgl.LoadVertexBuffer(data, vertices.Length * sizeof(Vertex), false);
        DescribeVertex();
        if (weights is null)
            return;
        fixed (SkinWeights* data = weights)
            _skin = Rlgl.LoadVertexBuffer(data, weights.Length * sizeof(SkinWeights), false);
        Describe(6, 4, Rlgl.UNSIGNED_BYTE, false, sizeof(SkinWeights), 0);
    }

    private void LoadSecondUvs(Vector2[]? uvs)
    {
        if (uvs is null)
            return;
        fixed (Vector2* data = uvs)
            _secondUvs = Rlgl.LoadVertexBuffer(data, uvs.Length * sizeof(Vector2), false);
        Describe(4, 2, Rlgl.FLOAT, false, sizeof(Vector2), 0);
    }

    private void Free()
    {
        // A zero array means nothing is uploaded. After closing, the window has already taken the
        // buffers with it.
        if (_array == 0 || device.IsClosed)
            return;
        device.FreeLater(Rlgl.UnloadVertexArray, _array);
        foreach (var buffer in (ReadOnlySpan<uint>)[_vertices, _skin, _secondUvs, _indices])
        {
            if (buffer != 0)
                device.FreeLater(Rlgl.UnloadVertexBuffer, buffer);
        }
        // Zeros keep a part that the next upload lacks from being freed twice, and tell Draw when
        // there are no indices.
        _array = _vertices = _skin = _secondUvs = _indices = 0;
    }
}
