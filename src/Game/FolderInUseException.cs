namespace Murvel.Game;

/// <summary>Another game plays with the same data folder.</summary>
public sealed class FolderInUseException(string folder) : Exception(
    $"The game is already running: {folder} belongs to it. Close it first, or play with another folder (--data FOLDER).");
