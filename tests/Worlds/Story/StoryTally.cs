namespace Murvel.Worlds.Story;

/// <summary>How a story player has spent one chapter.</summary>
public sealed class StoryTally
{
    /// <summary>Seconds of play.</summary>
    public double Home { get; internal set; }

    /// <inheritdoc cref="Home"/>
    public double Out { get; internal set; }

    /// <summary>How often a workbench was emptied.</summary>
    public int Emptyings { get; internal set; }

    /// <summary>Enemies beaten.</summary>
    public int Fights { get; internal set; }

    /// <summary>The longest stretch, in seconds, in which nothing could be done for the story's quests, and the step that was waiting.</summary>
    public (double Seconds, string Step) LongestGate { get; internal set; } = (0, "none");

    public static StoryTally Sum(IReadOnlyCollection<StoryTally> chapters) => new()
    {
        Home = chapters.Sum(one => one.Home),
        Out = chapters.Sum(one => one.Out),
        Emptyings = chapters.Sum(one => one.Emptyings),
        Fights = chapters.Sum(one => one.Fights),
        LongestGate = chapters.Select(one => one.LongestGate).MaxBy(gate => gate.Seconds),
    };

    public override string ToString() =>
        $"{Home / 60,4:F0} min at home, {Out / 60,4:F0} out; {Emptyings,4} emptyings, {Fights,4} fights; "
        + $"longest gate {LongestGate.Seconds / 60:F0} min at {LongestGate.Step}";
}
