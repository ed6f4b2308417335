namespace Murvel.Fixtures.Clearing;

/// <summary>A component that moves on in the game's steps.</summary>
public interface IStepped
{
    void Step(float seconds);
}
