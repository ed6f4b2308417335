/*
 * Decides when the building button is wanted, and switches the battle UI to building mode on a
 * click. New buildings and clan changes call UpdateState, as do the invasion events that the base
 * class listens to.
 */
using Murvel.Client.Home;
using Murvel.Client.Places;
using Murvel.Model.Company;
using Murvel.Model.Core;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Data;

namespace Murvel.Client.Interface;

/// <summary>Enters building mode, where the player may build.</summary>
public sealed class BuilderButtonContoller : HudButtonController
{
    [Authored] private UiAnimator _animator;

    public void PlayNexusUpgrade() => _animator.SetTrigger("NexusUpgrade");

    protected override void Subscribe()
    {
        Listen(Manager.NewBuildings, nameof(NewBuldingNotifications.Changed), UpdateState);
        Listen(Player.Clan, nameof(ClanPlayerModel.OnChange), UpdateState);
    }

    protected override void UpdateState()
    {
        var location = Battle.Location;
        // At home an attack forbids building, in the own clan's base any role but leader does;
        // other places depend on the location's flags below.
        var mayBuild = Battle.IsHome ? !IsUnderAttack : !location.IsMyClanBase || Player.Clan.PlayerRole == ClanRole.Leader;
        // The development setting overrides all these conditions.
        SetWanted(Manager.Settings.Development.TestBuilderOnAnyLocation
            || (location is { IsBuilderEnabled: true, IsCustomBuilder: false } && mayBuild));
        SetCount(Manager.NewBuildings?.NewItems.Count ?? 0);
    }

    protected override void OnButtonClick()
    {
        if (!IsHeroBusy && Hero.States is { Cinematic.Activated: false, Dragbox.Activated: false })
            BattleUi.SetState(BattleUiState.Builder);
        Manager.SoundManager.PlaySound(UiSounds.DialogOpen);
    }
}
