using System.Numerics;

namespace Murvel.Client.Places;

/// <summary>A straight piece of a drawn road, which knows its share of the whole.</summary>
public sealed class RoadSegment
{
    private const float Shortest = 0.1f;

    private readonly Vector3 _startPoint;
    private readonly Vector3 _endPoint;
    private readonly Vector3 _direction;
    private float _startNormalized;
    private float _endNormalized;
    private float _rate;

    /// <summary>One that is hardly there counts as a metre, so that it has a direction.</summary>
    public RoadSegment(Vector3 startPoint, Vector3 endPoint)
    {
        var way = endPoint - startPoint is var vector && vector.Length() >= Shortest ? vector : Vector3.UnitX;
        (_startPoint, _endPoint, Distance) = (startPoint, endPoint, way.Length());
        _direction = way / Distance;
    }

    /// <summary>Metres.</summary>
    public float Distance { get; }

    public void SetNormalized(float start, float end) => (_startNormalized, _endNormalized, _rate) = (start, end, Distance / (end - start));

    public Vector3 GetPosition(float normalizedPosition) => _startPoint + _direction * ((normalizedPosition - _startNormalized) * _rate);

    public bool Contains(float normalizedPosition) => _startNormalized <= normalizedPosition && normalizedPosition <= _endNormalized;

    public Vector3 GetLastPosition() => _endPoint;
}
