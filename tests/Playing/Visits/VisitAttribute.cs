namespace Murvel.Playing.Visits;

/// <summary>
/// Marks a static method that takes a <see cref="PlaySession"/> in mid-game and opens a window with something in it, as the game
/// would. A window may have several, for its states.
/// </summary>
/// <param name="name">The window's id, or that with a state behind a dot: "loot", "loot.empty".</param>
[AttributeUsage(AttributeTargets.Method)]
public sealed class VisitAttribute(string name) : Attribute
{
    public string Name => name;
}
