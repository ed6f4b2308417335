using System.Numerics;

namespace Murvel.Model.Characters;

/// <summary>The direction of a move that has no destination.</summary>
public abstract class DirectionSource
{
    public abstract Vector3 GetDirection();
}

/// <summary>A fixed direction.</summary>
public sealed class StaticDirectionSource : DirectionSource
{
    private Vector3 _direction;

    public void SetDirection(Vector3 direction) => _direction = direction;
    public override Vector3 GetDirection() => _direction;
}
