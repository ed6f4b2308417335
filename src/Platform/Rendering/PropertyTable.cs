using System.Numerics;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Textures;

namespace Murvel.Platform.Rendering;

/// <summary>
/// Named values for shaders: those of a material, of a single renderer, or of all. A shader takes each of its properties from
/// the renderer, else from the material, else from the global ones. A keyword is a property that is 1 or 0.
/// </summary>
public class PropertyTable
{
    private readonly Dictionary<PropertyId, Value> _values = [];

    internal readonly record struct Value(Vector4 Number, object? Thing);

    /// <summary>Keeps matrices that change in every frame from becoming garbage.</summary>
    internal sealed class MatrixHolder
    {
        public Matrix Value { get; set; }
    }

    public bool IsEmpty => _values.Count == 0;

    public bool Has(PropertyId id) => _values.ContainsKey(id);

    public void Remove(PropertyId id) => _values.Remove(id);

    public void Set(PropertyId id, float value) => _values[id] = new Value(new Vector4(value, 0, 0, 0), null);

    public void Set(PropertyId id, Vector4 value) => _values[id] = new Value(value, null);

    public void Set(PropertyId id, Color value) => _values[id] = new Value(value.ToVector(), null);

    public void Set(PropertyId id, Texture? value) => _values[id] = new Value(default, value);

    /// <summary>The array is read when it is drawn with: later changes show.</summary>
    public void Set(PropertyId id, Vector4[] values) => _values[id] = new Value(default, values);

    public void Set(PropertyId id, in Matrix value)
    {
        if (_values.TryGetValue(id, out var known) && known.Thing is MatrixHolder holder)
            holder.Value = value;
        else
            _values[id] = new Value(default, new MatrixHolder { Value = value });
    }

    public float GetFloat(PropertyId id, float fallback = 0) =>
        _values.TryGetValue(id, out var value) ? value.Number.X : fallback;

    public Vector4 GetVector(PropertyId id) => _values.TryGetValue(id, out var value) ? value.Number : default;

    public Color GetColor(PropertyId id)
    {
        var vector = GetVector(id);
        return new Color(vector.X, vector.Y, vector.Z, vector.W);
    }

    public Texture? GetTexture(PropertyId id) => _values.TryGetValue(id, out var value) ? value.Thing as Texture : null;

    public void SetKeyword(PropertyId keyword, bool on) => Set(keyword, on ? 1 : 0);

    public bool HasKeyword(PropertyId keyword) => GetFloat(keyword) != 0;

    /// <summary>Takes over all values of the other; what only this one has stays.</summary>
    public void CopyFrom(PropertyTable other)
    {
        foreach (var (id, value) in other._values)
            _values[id] = value.Thing is MatrixHolder holder ? value with { Thing = new MatrixHolder { Value = holder.Value } } : value;
    }

    internal bool TryGet(PropertyId id, out Value value) => _values.TryGetValue(id, out value);
}
