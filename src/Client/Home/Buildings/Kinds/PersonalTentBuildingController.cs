using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Home;

/// <summary>The player's own house. Its wardrobe is used from inside; a site and a ruin are worked on from anywhere.</summary>
public sealed class PersonalTentBuildingController : BuildingController
{
    private const string WelcomeTerm = "cottage_welcome";

    [Authored] private HideRoof _roof;
    [Authored] private SceneObject _smoke;

    private List<Keepsake> _keepsakes = [];

    public override string ControllerTag => "personal_tent";

    public override string NameTerm => _roof.IsRoofVisible ? base.NameTerm : "cottage_wardrobe";

    public override bool CheckUse() =>
        base.CheckUse() && (!_roof.IsRoofVisible || Building.IsBroken || Building.IsUnderConstruction());

    protected override void OnInitView()
    {
        _keepsakes = Owner.Down<Keepsake>(inactive: true);
        ShowKeepsakes();
    }

    protected override void OnAttach() => Listen(_roof, nameof(_roof.RoofStateChanged), OnRoofChanged);

    private void OnRoofChanged(bool isVisible)
    {
        _smoke.SetActive(isVisible);
        if (isVisible)
            return;

        ShowKeepsakes();
        if (World.BehaviourScenarioStates.GetOrCreateState("home").Bool.TryAdd(WelcomeTerm, true))
            BattleController.BattleUiController.ShowHudNotify(WelcomeTerm.ToLocalized(), BattleUiNotifyHudType.Info, "portrait/barometer");
    }

    private void ShowKeepsakes()
    {
        foreach (var keepsake in _keepsakes)
            keepsake.Owner.SetActive(World.QuestSystem.IsComplete(keepsake.QuestId));
    }
}
