/*
 * Decides whether the player may use the building, and shows texts and a marker over it. CheckUse
 * weighs attachment, the description's requirement, the relation to the player and the broken
 * state; a kind of building adjusts it through IsOnlyRepaired or an override. SetBroken calls
 * SetMarker, which turns the model's state into a marker key. ShowNotify takes a hud when first
 * needed, and it is released when its animation completes or the view lets go of its huds.
 */
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Model.Core;

namespace Murvel.Client.Home;

/// <content>Whether the player may use it, and what it tells the player.</content>
public abstract partial class BuildingController
{
    protected const string StoppedMarker = "@StoppedWorkbenchIcon";
    private const string BrokenMarker = "@BrokenFurnitureIcon";

    private StructureMarker _structureMarker = null!;
    private FollowNotifyHudController? _notifyHud;

    public abstract string? ControllerTag { get; }

    public virtual string? UseTargetId => BuildingDescriptionView.Id;

    public virtual EntryPointContainer? EntryPointContainer => Container.EntryPointContainer;

    public bool IsBuildingFriendlyToPlayer => Location.GetRelationTo(World.Player.Character).Attitude == Attitude.Friendly;

    public float HudOffset => Container.UIProgressHudOffset;

    /// <summary>The address of the icon that floats over it.</summary>
    public string? MarkerKey => _structureMarker.Key;

    /// <summary>All that can be done with it is to repair it, or to break an enemy's.</summary>
    protected virtual bool IsOnlyRepaired => false;

    /// <summary>
    /// An id that is unset, empty or unknown to the references counts as met; only a requirement
    /// that is found can refuse.
    /// </summary>
    private bool MeetsUseRequirement => BuildingDescriptionView.UseRequirementId is not { Length: > 0 } id
        || !World.References.Requirements.TryGetValue(id, out var rule) || rule.Requirement.Check(World.Player, World);

    public virtual bool CheckUse()
    {
        if (!IsAttached)
            return false;
        // With this switch on, an attached, unbroken building is usable whatever its requirement
        // and whoever owns it.
        if (Manager.TestBreakHomeBuildings && !Building.IsBroken)
            return true;
        // Where the location isn't friendly, a broken building stays usable only if there is more
        // to do with it than repair or break it.
        return MeetsUseRequirement && (IsBuildingFriendlyToPlayer ? CheckFriendlyBuildingUse() : !Building.IsBroken || !IsOnlyRepaired);
    }

    public void OnUsed() => HideConstructionCompletedHud();

    public void Repair() => BuilderController.SetBuildingBroken(Building, broken: false, blast: false, showEffects: true);

    void IBuildingUseTarget.ShowNotice(string text) => ShowNotify(text, NotifyHudType.Neutral);

    /// <param name="text">Translated already.</param>
    public void ShowNotify(string text, NotifyHudType notifyType)
    {
        // The handler is added only to a newly taken hud, so several texts in a row subscribe
        // once. If none can be had, the text is dropped.
        if (_notifyHud is null && (_notifyHud = FollowNotifyHudController.Take(BattleController)) is not null)
            _notifyHud.OnAnimationComplete += ReleaseNotifyHud;
        _notifyHud?.Show(text, notifyType, Origin, HudOffset);
    }

    protected void SetMarker()
    {
        var key = GetMarkerKey();
        _structureMarker.SetMarker(key, GetMarkerSprite(key));
    }

    protected virtual string? GetMarkerSprite(string? markerKey) => null;

    protected virtual string? GetMarkerKey() => Building is { IsBroken: true, NotRepairable: false } && IsBuildingFriendlyToPlayer ? BrokenMarker : null;

    private bool CheckFriendlyBuildingUse() =>
        Building.IsBroken ? !World.Player.Invasion.IsUnderAttack && !Building.NotRepairable : !IsOnlyRepaired;

    private void UpdateMinimapIcon() => Container.MiniMapIconLive?.SetActive(MeetsUseRequirement);

    private void ReleaseNotifyHud()
    {
        _notifyHud?.Dispose();
        _notifyHud = null;
    }
}
