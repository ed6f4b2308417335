namespace Murvel.Client.Core;

/// <summary>
/// A part of a running game, or of a location's scene: a class, and a line in the list of its whole. From that line on all parts go
/// through the same phases, in the order of the list.
/// </summary>
public interface IPart<in TWhole>
{
    /// <summary>What stands above its line is there. A part that isn't authored can begin in its constructor instead.</summary>
    void Init(TWhole whole) { }

    /// <summary>All parts have begun, and in a scene all characters stand.</summary>
    void OnPopulated() { }

    /// <summary>The player can play. The parts of a game hear of it in each location.</summary>
    void AfterLoadingScreenVanishes() { }

    /// <summary>Once a frame: in a game while the server can be reached, in a scene until it is disposed.</summary>
    void OnFrame() { }

    /// <summary>In reverse order, so what stands above its line is still there.</summary>
    void Dispose() { }
}
