namespace Murvel.Client.Hud.Buttons;

/// <summary>Enters building mode, where the player may build.</summary>
public sealed class BuilderButtonContoller : HudButtonController
{
    [Authored] private UiAnimator _animator;

    public void PlayNexusUpgrade() => _animator.SetTrigger("NexusUpgrade");

    protected override void UpdateState()
    {
        var location = Battle.Location;
        var mayBuild = Battle.IsHome ? !IsUnderAttack : !location.IsMyClanBase || Player.Clan.PlayerRole == ClanRole.Leader;
        SetWanted(location is { IsBuilderEnabled: true, IsCustomBuilder: false } && mayBuild);
        // Awaits NewBuldingNotifications: SetCount of the new buildings, and listen to their change.
    }

    protected override void OnButtonClick()
    {
        Manager.SoundManager.PlaySound(UiSounds.DialogOpen);
        // Awaits BuilderController: BattleUi.SetState(BattleUiState.Builder), unless IsHeroBusy or IsHeroHeld.
    }
}
