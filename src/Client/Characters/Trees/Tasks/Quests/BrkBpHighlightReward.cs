/*
 * Picks a level by its reward status and highlights it in the window of the pass. Highlight
 * chooses the level afresh at each call and returns Running while the window or the highlight is
 * missing. OnEnd switches off the highlight kept in _selectedHighlight.
 */
using Murvel.Client.Story;
using Murvel.Model.Story;
using Murvel.Platform.Behaviors;
using Murvel.Platform.Objects;

namespace Murvel.Client.Characters;

/// <summary>Points at a level whose reward waits or was taken, until it is touched.</summary>
public sealed class BrkBpHighlightReward : BattlepassHighlightTask
{
    public bool checkLevel;
    public SharedInt level = new();
    public BattlepassRewardStatus battlepassRewardStatus;

    private TutorialUiHighlight? _selectedHighlight;

    public override void OnEnd()
    {
        // The highlight may be gone by the time the task ends, hence the test before it is used.
        if (_selectedHighlight.Alive())
            _selectedHighlight.SetEnabledWithText(false, null);
        _selectedHighlight = null;
    }

    protected override BehaviorStatus Highlight(BattlepassModel pass, string? icon)
    {
        if (Window is not { } window)
            return BehaviorStatus.Running;

        // Without a fixed level this takes the first match below the highest one: with a maximum
        // of 10, levels 1 to 9 are tried. If none matches, the default is 1, which is why the
        // status is tested again next.
        var number = checkLevel ? level.Value : Enumerable.Range(1, pass.Levels.MaxDefinedLevel.Level - 1).FirstOrDefault(HasStatus, 1);
        if (!HasStatus(number))
            return BehaviorStatus.Failure;

        _selectedHighlight = window.SetTutorialHighlightLevel(number, localizationId.Value, textPosition, listenTouches: true, icon);
        return _selectedHighlight is null ? BehaviorStatus.Running : WaitForTouch(_selectedHighlight);

        bool HasStatus(int one) => battlepassRewardStatus == BattlepassRewardStatus.RewardAvailable
            ? pass.Levels.GetLevel(one).CanCollectAnyLine
            : pass.Levels.GetLevel(one).IsCollected;
    }
}
