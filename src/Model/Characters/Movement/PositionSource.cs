/*
 * Tells a move where it leads each time it is asked: either a stored point, or the current
 * position of a followed character, which can differ from one call to the next.
 */
using System.Numerics;

namespace Murvel.Model.Characters;

/// <summary>Where a move leads.</summary>
public abstract class PositionSource
{
    public abstract Vector3 GetPosition();
}

/// <summary>A fixed point.</summary>
public sealed class StaticPositionSource : PositionSource
{
    private Vector3 _position;

    public void SetPosition(Vector3 position) => _position = position;
    public override Vector3 GetPosition() => _position;
}

/// <summary>Wherever a character is at the moment.</summary>
public sealed class CharacterPositionSource(CharacterModel character) : PositionSource
{
    /// <summary>
    /// Holds the constructor's character until SetCharacter replaces it.
    /// </summary>
    private CharacterModel _character = character;

    public void SetCharacter(CharacterModel character) => _character = character;
    public override Vector3 GetPosition() => _character.Position;
}
