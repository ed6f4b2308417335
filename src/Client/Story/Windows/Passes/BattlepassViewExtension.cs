using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Story;

namespace Murvel.Client.Story;

public static class BattlepassViewExtension
{
    /// <summary>Counts down to the end of a season; a pass without one hides the timer.</summary>
    public static void ShowEndOf(this TimerCoroutineController timer, BattlepassModel pass)
    {
        var season = pass.GetCyclicVariantOrNull();
        timer.Owner.SetActive(season is not null);
        timer.ShowUntil(season?.EndTs ?? 0, "ladder_ends_in");
    }

    /// <summary>Collects all that the pass owes, on every line and level, and shows it.</summary>
    public static void ClaimRewards(this BattlepassModel pass, GameManager manager) =>
        manager.BattleController?.BattlepassesController.GetBattlepassController(pass)?.CollectRewards(rewards =>
        {
            if (rewards.Count > 0)
                manager.DialogsManager.Get<CompleteDialog>()?.Show(rewards);
        });
}
