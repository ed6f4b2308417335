using Murvel.Client.Interface;
using Murvel.Model.Home;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Home;

/// <summary>One button of the row. A press that can't be followed says why.</summary>
public abstract class BuildButtonControllerBase : BattleHudPart
{
    private const float BlockedAlpha = 0.5f;

    [Authored] private Button _button;

    /// <summary>The hint tells what stands against it without waiting for a press.</summary>
    public virtual bool IsDefaultActionInState => false;

    protected BuilderController BuilderController => Battle.BuilderController;

    protected BuildButtonsUiState State => Row.State;

    protected BuildButtonsController Row => BattleUi.Container.BuildButtons;

    /// <returns>Whether it is shown.</returns>
    public virtual bool UpdateView(BuildingController view)
    {
        var isVisible = CheckIsVisible(view);
        SetWanted(isVisible);
        if (isVisible)
            _button.Owner.Get<Graphic>()?.SetAlpha(CheckIsAppliable(view) == CheckBuilding.Ok ? 1 : BlockedAlpha);
        return isVisible;
    }

    public virtual CheckBuilding CheckIsAppliable(BuildingController view) => CheckBuilding.Ok;

    /// <summary>Of the default action, while nobody has tried it.</summary>
    public virtual CheckBuilding CheckIsAppliableForHint(BuildingController view) => CheckIsAppliable(view);

    private void Press()
    {
        if (Row.Item is not { } view)
            return;
        if (CheckIsAppliable(view) is not CheckBuilding.Ok and var check)
            Row.Hint.Show(check);
        else
            ApplyAction(view);
    }

    protected void SetLabel(string term) => _button.Owner.Down<Text>()[0].Term = term;

    protected abstract bool CheckIsVisible(BuildingController view);

    protected abstract void ApplyAction(BuildingController view);

    protected override void OnInit() => Listen(_button, nameof(Button.Clicked), Press);

    /// <summary>Only the price is lacking, and the shop sells it.</summary>
    protected bool CanBePurchased(CheckBuilding check) => check == CheckBuilding.Price && Row.IsForSale;
}
