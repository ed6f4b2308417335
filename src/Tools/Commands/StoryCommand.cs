using Murvel.Client.Server;
using Murvel.Platform.Diagnostics;
using Murvel.Shared.Diagnostics;
using Murvel.Worlds;
using Murvel.Worlds.Story;

namespace Murvel.Tools.Commands;

public sealed class StoryCommand : ICommand
{
    private const int Chapters = 4;

    /// <summary>The story is played that long ago, so that no save of it lies in the future.</summary>
    private static readonly TimeSpan Lead = TimeSpan.FromDays(2);

    public string Usage => "[SEED] [FOLDER]: plays the whole story without a window and tells how long it takes. FOLDER receives\n"
        + "    all that the player did, and the beginning of each chapter for ./play --data FOLDER/chapter-2";

    public int Run(string[] args)
    {
        var seed = 1;
        if (args is [var first, ..] && int.TryParse(first, out var given))
            (seed, args) = (given, args[1..]);
        if (args.Length > 1)
            return CommandLine.Misused;

        var errors = 0;
        GameLog.Listen((level, text, error) =>
        {
            if (level == LogLevel.Error)
                Console.Error.WriteLine($"error {++errors}: {text} {error}");
        });
        var start = (DateTimeOffset.UtcNow - Lead).ToUnixTimeSeconds();
        var player = new ModelStoryPlayer(seed, new TestClock { StartTs = start, Now = start });
        using var diary = args is [var folder] ? File.CreateText(Path.Combine(Directory.CreateDirectory(folder).FullName, "diary.txt")) : null;
        if (diary is not null)
            player.Told += diary.WriteLine;

        try
        {
            for (var chapter = 2; diary is not null && chapter <= Chapters; chapter++)
                PlayToChapter(player, chapter, args[0]);
            player.Play();
        }
        catch (InvalidOperationException stuck)
        {
            Console.Error.WriteLine(stuck.Message);
            return CommandLine.Failed;
        }

        Console.WriteLine($"Hours by tier: {string.Join(", ", player.TierHours.Select(hours => $"{hours:F1}"))}; {player.Reloads} reloads");
        Console.WriteLine($"Longest wait: {player.LongestWait.Seconds / 60:F1} minutes at {player.LongestWait.What}");
        return errors == 0 ? 0 : CommandLine.Failed;
    }

    /// <summary>Saves when its first quest has begun: the pin before it is pulled.</summary>
    private static void PlayToChapter(ModelStoryPlayer player, int number, string folder)
    {
        player.Play(() => player.Test.World.QuestSystem.GetActiveQuests().Any(quest => quest.Id.Contains($"_story_t{number}_")));
        var chapter = Directory.CreateDirectory(Path.Combine(folder, $"chapter-{number}"));
        using var saves = new LocalSaveSystem(new SaveFolder(chapter.FullName), new Log());
        saves.Init();
        if (!saves.Save(player.Test.Profile, out _))
            throw new IOException($"{chapter.FullName} can't be written.");
    }
}
