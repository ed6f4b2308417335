/*
 * Runs the player's house by the state of its roof: with the roof hidden, the player counts as
 * inside and can use the wardrobe and furniture. Keepsakes are found in OnInitView, so a draft
 * shows them too, while furniture and listeners wait for OnAttach. When the roof is reported
 * hidden, OnRoofChanged refreshes the keepsakes, gives the shelter effect and makes at most one
 * remark. The furniture has its own places in the location grid, so moves and removals of the
 * house are passed on to it.
 */
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Home;

/// <summary>The player's own house. Its wardrobe is used from inside; a site and a ruin are worked on from anywhere.</summary>
public sealed class PersonalTentBuildingController : BuildingController
{
    private const string WelcomeTerm = "cottage_welcome";

    /// <summary>Seconds for which a visit does the player good.</summary>
    private const double ShelterTime = 600;

    /// <summary>Share of each hit that it spares the player, and what each tier adds.</summary>
    private const float Shelter = 0.1f;
    /// <summary>
    /// At tier 3 the modifier is 0.1 + 0.05 × 3 = 0.25.
    /// </summary>
    private const float ShelterPerTier = 0.05f;

    [Authored] private HideRoof _roof;
    [Authored] private SceneObject _smoke;

    /// <summary>Shows on a draft where the door will be.</summary>
    [Authored] private SceneObject _entrance;

    [Authored] private SceneObject _wardrobe;

    private List<Keepsake> _keepsakes = [];
    private List<FurnitureController> _furniture = [];

    public override string ControllerTag => "personal_tent";

    public override string NameTerm => _roof.IsRoofVisible ? base.NameTerm : "cottage_wardrobe";

    /// <summary>Whoever is inside walks about, and uses the furniture.</summary>
    public override SceneObject? UsedPart => _roof.IsRoofVisible || NeedsWork ? null : _wardrobe;

    protected override bool IsWorthALook => true;

    private bool NeedsWork => Building.IsBroken || Building.IsUnderConstruction();

    /// <summary>
    /// The base check can still refuse; the roof and the need for work merely narrow it.
    /// </summary>
    public override bool CheckUse() =>
        base.CheckUse() && (!_roof.IsRoofVisible || NeedsWork);

    public override void RemoveLocationGridIntegration()
    {
        // The pieces registered themselves in the grid, so they would stay there if just the house
        // were removed.
        _furniture.ForEach(static piece => piece.RemoveLocationGridIntegration());
        base.RemoveLocationGridIntegration();
    }

    protected override void OnInitView()
    {
        // Inactive objects are included because ShowKeepsakes switches keepsakes off, and these
        // must still be found to be switched on later.
        _keepsakes = Owner.Down<Keepsake>(inactive: true);
        ShowKeepsakes();
        KeepRoofWhileBuilding();
    }

    protected override void OnAttach()
    {
        _entrance.SetActive(false);
        _furniture = Owner.Down<FurnitureController>(inactive: true);
        // The condition is passed as a function, so a piece asks about the roof and the damage at
        // each use check, not once at attach.
        _furniture.ForEach(piece => piece.Init(BattleController, () => !_roof.IsRoofVisible && !Building.IsBroken));
        Listen(_roof, nameof(_roof.RoofStateChanged), OnRoofChanged);
        Listen(BuilderController, nameof(BuilderController.OnBuilderModeWasChanged), KeepRoofWhileBuilding);
    }

    protected override void OnPositionUpdated() => _furniture.ForEach(static piece => piece.UpdatePosition());

    protected override void OnDispose() => _furniture.ForEach(static piece => piece.Dispose());

    /// <summary>
    /// The roof's object is active just outside builder mode. It is called from OnInitView as well
    /// as by the listener, since the view may be created while builder mode is already on.
    /// </summary>
    private void KeepRoofWhileBuilding() => _roof.Owner.SetActive(!BuilderController.BuilderMode);

    private void OnRoofChanged(bool isVisible)
    {
        _smoke.SetActive(isVisible);
        if (isVisible)
            return;

        // Must come before the remark is chosen, which considers active keepsakes only. A quest
        // finished since the last visit can thus be spoken of on this one.
        ShowKeepsakes();
        World.Player.Character.StatusEffects.ApplyStatusEffect(new StatusEffectSettings
        {
            TypeDescription = World.References.StatusEffectTypes["sheltered"], Duration = ShelterTime,
            Modifier = Shelter + ShelterPerTier * Building.Description.Tier,
        });

        // One remark a visit.
        var told = World.BehaviourScenarioStates.GetOrCreateState("home").Bool;
        // The welcome goes before any keepsake. With two keepsakes at home, the first visit gives
        // the welcome, the second and third one keepsake each, and the fourth nothing. Terms are
        // the keys, so two keepsakes with the same term share one remark.
        var news = told.ContainsKey(WelcomeTerm)
            ? _keepsakes.Find(keepsake => keepsake.Owner.ActiveSelf && !told.ContainsKey(keepsake.Term))?.Term
            : WelcomeTerm;
        if (news is null)
            return;

        // Marks the term as told in the "home" scenario state, which the next visit reads.
        told[news] = true;
        BattleController.BattleUiController.ShowHudNotify(news.ToLocalized(), BattleUiNotifyHudType.Info, "portrait/barometer");
    }

    private void ShowKeepsakes()
    {
        foreach (var keepsake in _keepsakes)
            keepsake.Owner.SetActive(World.QuestSystem.IsComplete(keepsake.QuestId));
    }
}
