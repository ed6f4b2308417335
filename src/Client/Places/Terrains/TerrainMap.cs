using System.Numerics;
using System.Runtime.CompilerServices;
using Murvel.Platform.Rendering;
using Murvel.Platform.Textures;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Places;

/// <summary>
/// Four values for each point of a grid that is centred on the origin; its outermost points lie on the edges of the terrain. It
/// is drawn and read by the processor, so the ground is the same with and without a window.
/// </summary>
public sealed class TerrainMap
{
    private readonly Vector4[] _points;
    private readonly Vector2 _step;

    /// <param name="size">Metres along x and z.</param>
    public TerrainMap(Vector2 size, int columns, int rows)
    {
        (Size, Columns, Rows) = (size, columns, rows);
        _points = new Vector4[columns * rows];
        _step = size / new Vector2(Math.Max(1, columns - 1), Math.Max(1, rows - 1));
    }

    public Vector2 Size { get; }

    public int Columns { get; }

    public int Rows { get; }

    public ref Vector4 this[int column, int row] =>
        ref _points[Math.Clamp(row, 0, Rows - 1) * Columns + Math.Clamp(column, 0, Columns - 1)];

    public static TerrainMap Of(Texture texture, Vector2 size)
    {
        var map = new TerrainMap(size, texture.Width, texture.Height);
        for (var i = 0; i < map._points.Length; i++)
            map._points[i] = texture[i % map.Columns, i / map.Columns].ToVector();
        return map;
    }

    public Vector2 PlaceOf(int column, int row) => new Vector2(column, row) * _step - Size / 2;

    /// <summary>Column and row, with their fractions.</summary>
    public Vector2 PointOf(Vector2 place) => (place + Size / 2) / _step;

    /// <summary>Sets every point from its x and z, on several cores.</summary>
    public TerrainMap Fill(Func<Vector2, Vector4> value)
    {
        Parallel.For(0, Rows, row =>
        {
            for (var column = 0; column < Columns; column++)
                _points[row * Columns + column] = value(PlaceOf(column, row));
        });
        return this;
    }

    /// <summary>Blended between the four nearest points; beyond the edges the map goes on as it ends.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)] // A location is built before the runtime would optimize it.
    public Vector4 Sample(Vector3 position)
    {
        var point = PointOf(position.xz());
        var (column, row) = ((int)MathF.Floor(point.X), (int)MathF.Floor(point.Y));
        return Vector4.Lerp(
            Vector4.Lerp(this[column, row], this[column + 1, row], point.X - column),
            Vector4.Lerp(this[column, row + 1], this[column + 1, row + 1], point.X - column),
            point.Y - row);
    }

    /// <summary>A copy in which each point is the mean of those up to so many columns and rows away; this one for 0.</summary>
    public TerrainMap Blurred(int radius) => radius > 0 ? Averaged(radius, 1, 0).Averaged(radius, 0, 1) : this;

    public Vector4 Nearest(Vector3 position)
    {
        var point = Vector2.Round(PointOf(position.xz()));
        return this[(int)point.X, (int)point.Y];
    }

    public Texture ToTexture()
    {
        var texture = new Texture(Columns, Rows);
        for (var i = 0; i < _points.Length; i++)
            texture[i % Columns, i / Columns] = new Color(_points[i].X, _points[i].Y, _points[i].Z, _points[i].W);
        return texture;
    }

    private TerrainMap Averaged(int radius, int columnStep, int rowStep)
    {
        var mean = new TerrainMap(Size, Columns, Rows);
        for (var i = 0; i < _points.Length; i++)
        {
            for (var away = -radius; away <= radius; away++)
                mean._points[i] += this[i % Columns + away * columnStep, i / Columns + away * rowStep] / (2 * radius + 1);
        }

        return mean;
    }
}
