/*
 * Plays the whole story with a model player and prints what it took. Run reads seed and folder,
 * sets up the log listener, clock and diary, and calls PlayChapter for one chapter after another
 * before it prints the tallies. The chapters share one player that only moves forward, so they
 * must be played in ascending order. The command fails if playing throws one of the expected
 * exceptions, or if any error was logged on the way.
 */
using Murvel.Playing;
using Murvel.Playing.Story;
using Murvel.Shared.Diagnostics;
using Murvel.Worlds;
using Murvel.Worlds.Story;

namespace Murvel.Tools.Commands;

public sealed class StoryCommand : ICommand
{
    /// <summary>The story is played that long ago, so that no save of it lies in the future.</summary>
    private static readonly TimeSpan Lead = TimeSpan.FromDays(2);

    public string Usage => "[SEED] [FOLDER]: plays the whole story without a window and tells how long it takes. FOLDER receives\n"
        + "    all that the player did, and for ./play --data the beginning of each chapter, such as FOLDER/chapter-2, and FOLDER/ending";

    public int Run(string[] args)
    {
        var seed = 1;
        // A first argument that is a number is taken as the seed, so a folder called "7" needs a
        // seed before it, as in "1 7". Any other first argument leaves the seed at 1.
        if (args is [var first, ..] && int.TryParse(first, out var given))
            (seed, args) = (given, args[1..]);
        // A word that begins with a dash is refused, so that a mistaken option doesn't become a
        // folder.
        if (args.Length > 1 || args is [['-', ..]])
            return CommandLine.Misused;

        // Logged errors don't stop the story. The listener counts them, and the count decides the
        // exit code at the end.
        var errors = 0;
        GameLog.Listen((level, text, error) =>
        {
            if (level == LogLevel.Error)
                Console.Error.WriteLine($"error {++errors}: {text} {error}");
        });
        var start = (DateTimeOffset.UtcNow - Lead).ToUnixTimeSeconds();
        var player = new ModelStoryPlayer(seed, new TestClock { StartTs = start, Now = start });
        var folder = args is [var path] ? Directory.CreateDirectory(path).FullName : null;
        using var diary = folder is null ? null : File.CreateText(Path.Combine(folder, "diary.txt"));
        // Joined before the first chapter, so that the diary has the story from its beginning.
        if (diary is not null)
            player.Told += diary.WriteLine;

        try
        {
            for (var chapter = 1; chapter <= StoryPlayer.Chapters; chapter++)
                PlayChapter(player, chapter, folder);
        }
        catch (Exception failure) when (failure is InvalidOperationException or IOException or PlayException)
        {
            Console.Error.WriteLine(failure.Message);
            return CommandLine.Failed;
        }

        // Tallies count from 0, so chapter 1 is at index 0.
        for (var chapter = 1; chapter <= StoryPlayer.Chapters; chapter++)
            Console.WriteLine($"Chapter {chapter}: {player.Tallies[chapter - 1]}");
        Console.WriteLine($"The story:  {StoryTally.Sum(player.Tallies)}");
        Console.WriteLine($"Hours by tier: {string.Join(", ", player.TierHours.Select(hours => $"{hours:F1}"))}; {player.Reloads} reloads");
        Console.WriteLine($"Longest wait: {player.LongestWait.Seconds / 60:F1} minutes at {player.LongestWait.What}");
        return errors == 0 ? 0 : CommandLine.Failed;
    }

    /// <summary>
    /// Expects the player to stand at the beginning of the chapter, which is why the save is
    /// written before anything is played. Chapter 1 gets none.
    /// </summary>
    private static void PlayChapter(ModelStoryPlayer player, int number, string? folder)
    {
        if (number > 1 && folder is not null)
            Save(player, Path.Combine(folder, $"chapter-{number}"));
        // The last chapter is played in two steps, with the save of the ending in between. The
        // call below then asks for the chapter after the last, which plays the story to its end.
        if (number == StoryPlayer.Chapters && folder is not null)
        {
            player.PlayToLastQuest();
            Save(player, Path.Combine(folder, "ending"));
        }

        player.PlayToChapter(number + 1);
        // The sign of an entry tells its side: 50, -20 and 10 give 60 earned and 20 spent.
        var gold = player.Ledger.Select(entry => entry.Gold).ToList();
        Console.WriteLine(
            $"After chapter {number}: {gold.Where(sum => sum > 0).Sum()} gold earned, {-gold.Where(sum => sum < 0).Sum()} spent; "
            + $"{player.Donuts} donuts");
    }

    /// <summary>A game takes over the log of the thread that starts it.</summary>
    private static void Save(ModelStoryPlayer player, string folder) =>
        Task.Run(() => ChapterSave.Write(player, folder)).GetAwaiter().GetResult();
}
