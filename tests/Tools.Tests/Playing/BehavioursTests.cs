using Murvel.Platform.Behaviors;
using Murvel.Playing;
using Murvel.Tools.Playing;

namespace Murvel.Tools.Tests.Playing;

/// <summary>Each of the small trees that developers can watch runs to its end and succeeds.</summary>
public sealed class BehavioursTests
{
    private const double Patience = 30;

    public static TheoryData<string> Topics => [.. BehaviourExample.ReadAll().Select(static example => example.Topic).Distinct()];

    [Theory]
    [MemberData(nameof(Topics))]
    public void EachExampleSucceeds(string topic)
    {
        // A session that reads its own package may add trees to its design data.
        using var play = PlaySession.InMidGame(options: new PlayOptions { Packed = true });
        var show = new BehaviourShow(play.Game);
        var failures = new List<string>();
        foreach (var example in BehaviourExample.ReadAll().Where(example => example.Topic == topic))
        {
            show.Clear();
            play.InTheOpen().PutAt(DeveloperGame.Clearing);
            show.Play(example);
            play.Pass(1.5).Picture($"behaviour {topic} {example.Name}");
            for (var seconds = 0.0; seconds < Patience && show.Status is BehaviorStatus.Inactive or BehaviorStatus.Running; seconds += 0.2)
                play.Pass(0.2);
            if (show.Status != BehaviorStatus.Success)
                failures.Add($"{example.Name}: {show.Status}; {string.Join(", ", show.Describe())}");
        }

        Assert.True(failures.Count == 0, string.Join('\n', failures));
    }
}
