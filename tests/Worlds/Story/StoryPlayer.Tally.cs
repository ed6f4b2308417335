using Murvel.Model.Core;
using Murvel.Model.Story;

namespace Murvel.Worlds.Story;

/// <content>Keeps count of how the time goes.</content>
public abstract partial class StoryPlayer
{
    /// <summary>Seconds without the story after which the diary tells of it.</summary>
    private const double LongGate = 600;

    private readonly StoryTally[] _tallies = [.. Enumerable.Range(0, Chapters).Select(_ => new StoryTally())];
    private double _placeSince;
    private double? _gateSince;
    private string _gate = "";
    private int _chapter;

    /// <summary>A chapter begins with its first quest.</summary>
    public IReadOnlyList<StoryTally> Tallies => _tallies;

    protected StoryTally Tally => _tallies[_chapter];

    /// <summary>Books the time since the last call to the place where the player was.</summary>
    private void TallyTime()
    {
        double passed = Time - _placeSince;
        if (IsHome)
            Tally.Home += passed;
        else
            Tally.Out += passed;
        _placeSince = Time;

        while (_chapter < Chapters - 1 && World.QuestSystem.GetActiveQuests().Any(quest => quest.Id.Contains($"_t{_chapter + 2}_")))
        {
            _chapter++;
            _gateSince = null;
        }
    }

    /// <summary>The story is held up while each step of its quests has to wait for something else, such as a level.</summary>
    private void TallyGate(IEnumerable<(Goal Goal, Move Move)> looks)
    {
        var story = looks.Where(look => World.QuestSystem.GetActiveQuests().Any(quest =>
            quest.Description.Category == QuestCategory.Main && quest.GetSubject(look.Goal.Id) is not null)).ToList();
        if (_gateSince is { } since && Time - since > Tally.LongestGate.Seconds)
            Tally.LongestGate = (Time - since, _gate);
        if (story.Count == 0 || story.Exists(look => look.Move != Move.Locked))
        {
            if (Time - _gateSince > LongGate)
                Told?.Invoke($"The story goes on after {(Time - _gateSince) / 60:F0} minutes at {_gate}");
            _gateSince = null;
            return;
        }

        _gateSince ??= Time;
        _gate = story[0].Goal.Id;
    }
}
