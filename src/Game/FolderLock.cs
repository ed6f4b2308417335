using System.Diagnostics;
using Murvel.Shared.Storage;

namespace Murvel.Game;

/// <summary>
/// Keeps a data folder for one running game: two would save over each other's progress. The system opens the lock when the program
/// ends, however it ends.
/// </summary>
public static class FolderLock
{
    /// <summary>A game that was closed right before may still be sending its last save.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(5);

    /// <summary>None for a folder that can't be written: the game tells the player about that itself.</summary>
    /// <exception cref="FolderInUseException">Another game has it.</exception>
    public static IDisposable? Take(string folder)
    {
        for (var watch = Stopwatch.StartNew(); ; Thread.Sleep(100))
        {
            try
            {
                PrivateFiles.CreateFolder(folder);
                return PrivateFiles.Open(Path.Combine(folder, "running.lock"), FileMode.OpenOrCreate);
            }
            catch (IOException e) when (PrivateFiles.IsInUse(e))
            {
                if (watch.Elapsed > Patience)
                    throw new FolderInUseException(folder);
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                return null;
            }
        }
    }
}
