/*
 * Shows a clan's icon and ladder division on a map marker, or hides itself when the place belongs
 * to no clan. UpdateVisual does the work: it looks up the player's own clan and the raid data for
 * the place, then tells the marker through OnClanChanged. Init runs it once; after that the clan
 * manager's events or Show run it again.
 */
using Murvel.Client.Challenges;
using Murvel.Client.Company;
using Murvel.Client.Core;
using Murvel.Model.Challenges;
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Shared.Data;

namespace Murvel.Client.Places;

/// <summary>On the marker of a clan's grounds: whose they are, and how high that clan stands.</summary>
public sealed class GlobalMapClanIconController : ControllerBase
{
    [Authored] private ClanIconController _clanIconController;
    [Authored] private LadderDivisionIconController _clanDivisionIconController;

    private GameManager? _manager;
    private GlobalMapLocationDescription _locationDescription = null!;

    public event Action? OnClanChanged;

    private World World => _manager!.RunningWorld;

    private bool IsOwnClan => _locationDescription.Id == World.GlobalMapMovement.ClanLocationId;

    public void Init(GameManager manager, GlobalMapLocationDescription locationDescription)
    {
        (_manager, _locationDescription) = (manager, locationDescription);
        _clanIconController.Init(manager);
        UpdateVisual();
        // Places other than the own clan's grounds don't listen to the clan manager; after Init
        // they are refreshed only by Show.
        if (!IsOwnClan)
            return;
        var clans = manager.ClanManager;
        Listen(clans, nameof(clans.OnAuth), UpdateVisual);
        Listen(clans, nameof(clans.OnClanCreated), UpdateVisual);
        Listen(clans, nameof(clans.OnClanEdited), UpdateVisual);
        Listen(clans, nameof(clans.OnJoinRequestAccepted), UpdateVisual);
        Listen(clans, nameof(clans.OnClanDivisionChanged), UpdateVisual);
    }

    public void Dispose()
    {
        EndListening();
        // With no manager UpdateVisual returns at once, so a Show after this changes nothing.
        _manager = null;
    }

    public void Show() => UpdateVisual();

    private void UpdateVisual()
    {
        if (_manager is null)
            return;
        // A raid's place without a raid belongs to nobody.
        var (clan, enemy) = (IsOwnClan ? _manager.ClanManager.MyClan : null, World.Player.ClanPvP.GetAssaultData(_locationDescription.Id)?.ClanInfo);
        // With a raid on the place the enemy's icon wins, even on the own grounds. On another
        // place without a raid both are null, and the object is switched off.
        Owner.SetActive(clan is not null || enemy is not null);
        if (enemy is not null)
            Show(enemy.IconData, enemy.ClanDivision);
        else if (clan is not null)
            Show(clan.Icon, clan.ClanDivision);
        // Raised on each update, also when the icon is hidden, because the marker rewrites its
        // header on it.
        OnClanChanged?.Invoke();
    }

    private void Show(ClanIconData icon, int division)
    {
        _clanIconController.Set(icon);
        SetLadderIcon(division);
    }

    private void SetLadderIcon(int division)
    {
        // An unknown ladder view or a division without a description gives null, and then only the
        // division icon is hidden, not the clan's.
        var view = World.References.LadderViews.GetValueOrDefault(World.References.LadderSystem.ClanLadderViewId)?.GetDivisionDescription(division);
        _clanDivisionIconController.Owner.SetActive(view is not null);
        if (view is null)
            return;
        _clanDivisionIconController.SetupView(view);
        _clanDivisionIconController.SetPromotion(false, LadderPromotionType.None);
    }
}
