using Raylib_cs;

namespace Murvel.Platform.Rendering;

/// <summary>Vertices that are new in every frame.</summary>
internal sealed unsafe class VertexStream<T>(Action describe) where T : unmanaged
{
    /// <summary>Room for fewer vertices isn't worth giving back.</summary>
    private const int SmallRoom = 1 << 14;

    /// <summary>So many times in a row the vertices need far less room before some is given back.</summary>
    private const int Patience = 300;

    private uint _array;
    private uint _buffer;
    private int _room;
    private int _tooLarge;

    public void Fill(ReadOnlySpan<T> vertices)
    {
        if (vertices.IsEmpty)
            return;
        fixed (T* data = vertices)
        {
            _tooLarge = _room > Math.Max(8 * vertices.Length, SmallRoom) ? _tooLarge + 1 : 0;
            if (vertices.Length > _room || _tooLarge > Patience)
                MakeRoom(vertices.Length);
            Rlgl.UpdateVertexBuffer(_buffer, data, vertices.Length * sizeof(T), 0);
        }
    }

    public void Draw(int first, int count)
    {
        Rlgl.EnableVertexArray(_array);
        Rlgl.DrawVertexArray(first, count);
    }

    private void MakeRoom(int count)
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
