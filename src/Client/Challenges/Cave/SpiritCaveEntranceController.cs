/*
 * Lets the player leave a level between fights. With no run active, Pass changes the location at
 * once; otherwise it only opens a dialog, and Leave does the rest if the player confirms.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Places;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Challenges;

/// <summary>The way back to the hub, which is shut during a fight.</summary>
public sealed class SpiritCaveEntranceController : SpiritCaveEntranceBaseController
{
    /// <summary>Where the player stands on entering the level.</summary>
    [Authored] public Transform Arrival { get; private set; }

    protected override bool IsPassable => !Model.IsRoomActive;

    protected override void Pass()
    {
        if (!Model.IsActive)
        {
            ChangeLocation();
            return;
        }

        GameManager.DialogsManager.Get<ShowMessageNotifyDialog>()?.ShowConfirmCancel(
            "ui_canyon_challenge_leave_question_header", "ui_canyon_challenge_leave_question_text", Leave);
    }

    private void Leave()
    {
        // The quests are copied to a list first, so that cancelling one can't disturb the loop
        // over them.
        foreach (var quest in BattleController.World.QuestSystem.GetFailIfLevelChangeQuests(LocationModel.Description.Id).ToList())
            quest.Cancel(expire: false);
        ChangeLocation();
    }
}
