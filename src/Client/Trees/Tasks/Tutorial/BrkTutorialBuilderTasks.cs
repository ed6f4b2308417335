using Murvel.Client.Trees.Variables;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Trees.Tasks.Tutorial;

/// <summary>Points at a card of the builder's menu.</summary>
public sealed class BrkTutorialHighlightBuilderRecipe : SimpleAction
{
    public SharedBool enable = new();
    public SharedString builderTabId = new();
    public SharedString recipeId = new();
    public SharedString localizationId = new();

    protected override void Apply() =>
        Context.TutorialUi.HighlightBuilderRecipe(enable.Value, builderTabId.Value ?? "", recipeId.Value ?? "", localizationId.Value);
}

/// <summary>Points at a tab of the builder's menu.</summary>
public sealed class BrkTutorialHighlightBuilderTab : SimpleAction
{
    public SharedBool enable = new();
    public SharedString builderTabId = new();
    public SharedString localizationId = new();

    protected override void Apply() => Context.BuilderUi().TutorialHighlightTab(enable.Value, builderTabId.Value ?? "", localizationId.Value);
}

/// <summary>Leaves builder mode.</summary>
public sealed class BrkTutorialBuilderTabClose : SimpleAction
{
    protected override void Apply() => Context.BuilderUi().OnCloseClick();
}

/// <summary>Scrolls a card of the builder's menu into view.</summary>
public sealed class BrkTutorialFocusBuilderRecipe : SimpleAction
{
    public SharedInt tabIndex = new();
    public SharedString recipeId = new();

    protected override void Apply() => Context.BuilderUi().FocusItem(tabIndex.Value, recipeId.Value ?? "");
}

/// <summary>Moves the draft to the cell of a point.</summary>
public sealed class BrkTutorialSetBuilderDraftPosition : SimpleAction
{
    public SharedVector3 position = new();

    protected override void Apply() => Context.Builder().TutorialMoveDraft(Context.Location.Description.GetBuilderGridPosition(position.Value));
}

/// <summary>Lets the builder's camera look at the cell of a point.</summary>
public sealed class BrkTutorialSetBuilderFollowPosition : SimpleAction
{
    public SharedVector3 position = new();

    protected override void Apply() =>
        Context.Builder().SetFollowPosition(Context.Location.Description.AlignPositionToBuilderGrid(position.Value));
}

/// <summary>That tab is open; without an id, the menu is closed.</summary>
public sealed class BrkTutorialIsBuilderTabSelected : BrkConditional
{
    public SharedString builderTabId = new();

    protected override bool Holds() =>
        builderTabId.Value is { Length: > 0 } id ? Context.BuilderUi().IsTabActive(id) : !Context.Builder().BuilderMode;
}

/// <summary>The draft is of that building.</summary>
public sealed class BrkTutorialIsBuilderRecipeSelected : BrkConditional
{
    public SharedString builderRecipeId = new();

    protected override bool Holds() => Context.Builder().GetCurrentBuildingId() == builderRecipeId.Value;
}

/// <summary>The draft stands on the cell of a point.</summary>
public sealed class BrkTutorialIsBuilderDraftPosition : BrkConditional
{
    public SharedVector3 position = new();

    protected override bool Holds() => Context.IsAtCellOf(Context.Builder().GetDraftPosition(), position.Value);
}

/// <summary>The selected building stands on the cell of a point.</summary>
public sealed class BrkTutorialIsBuilderSelectedStructurePosition : BrkConditional
{
    public SharedVector3 position = new();

    protected override bool Holds() => Context.IsAtCellOf(Context.Builder().GetSelectedStructurePosition(), position.Value);
}

/// <summary>The draft can be built where it is, or at the cell of a point.</summary>
public sealed class BrkTutorialIsBuilderCanFinishBuilding : BrkConditional
{
    public SharedBool checkCoords = new();
    public SharedVector3 position = new();

    protected override bool Holds() =>
        Context.Builder().CanFinishBuilding(checkCoords.Value ? Context.Location.Description.GetBuilderGridPosition(position.Value) : null);
}

file static class BuilderContext
{
    /// <summary>Metres.</summary>
    private const float Tolerance = 0.45f;

    public static BuilderController Builder(this BrkTaskContext context) => context.BattleController.BuilderController;

    public static BuilderUiController BuilderUi(this BrkTaskContext context) => context.BattleController.BattleUiController.Container.BuilderUi;

    public static bool IsAtCellOf(this BrkTaskContext context, Vector3 place, Vector3 point) =>
        place.IsInRangeXZ(context.Location.Description.AlignPositionToBuilderGrid(point), Tolerance);
}
