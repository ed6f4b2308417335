using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Challenges;
using Murvel.Model.Core;

namespace Murvel.Client.Challenges;

/// <summary>Opens the choice of an ability whenever one is due.</summary>
public sealed class SpiritCaveAbilitySelectionController : BattleBehaviour
{
    public SpiritCaveAbilitySelectionController(BattleController battle) : base(battle)
    {
        Listen(Player.SpiritCaveModel, nameof(SpiritCaveModel.OnStart), TryShowAbilitySelection);
        Listen(Player.SpiritCaveModel, nameof(SpiritCaveModel.OnRoomComplete), TryShowAbilitySelection);
        TryShowAbilitySelection();
    }

    /// <summary>In its turn, so that it opens neither behind the loading screen nor under another window.</summary>
    private void TryShowAbilitySelection()
    {
        if (Player.SpiritCaveModel.Abilities.HasPoints)
            Battle.BattleDialogsPresenter.Add(new Presenter(Battle));
    }

    private sealed class Presenter(BattleController battle) : ModalDialogPresenter
    {
        public override bool CanShow() => battle.Player.SpiritCaveModel.Abilities.HasPoints;

        protected override ModalDialogController? GetDialog() => battle.Manager.DialogsManager.Get<SpiritCaveAbilityChoiceDialog>();
    }
}
