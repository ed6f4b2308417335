using Raylib_cs;

namespace Murvel.Platform.Rendering;

/// <summary>Vertices that are new in every frame.</summary>
internal sealed unsafe class VertexStream<T>(Action describe) where T : unmanaged
{
    private uint _array;
    private uint _buffer;
    private int _room;

    public void Fill(ReadOnlySpan<T> vertices)
    {
        if (vertices.IsEmpty)
            return;
        fixed (T* data = vertices)
        {
            if (vertices.Length > _room)
                Grow(vertices.Length);
            Rlgl.UpdateVertexBuffer(_buffer, data, vertices.Length * sizeof(T), 0);
        }
    }

    public void Draw(int first, int count)
    {
        Rlgl.EnableVertexArray(_array);
        Rlgl.DrawVertexArray(first, count);
    }

    private void Grow(int count)
    {
        if (_array != 0)
        {
            Rlgl.UnloadVertexArray(_array);
            Rlgl.UnloadVertexBuffer(_buffer);
        }
        _room = Math.Max(1024, count + count / 2);
        _array = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(_array);
        _buffer = Rlgl.LoadVertexBuffer(null, _room * sizeof(T), true);
        describe();
    }
}
