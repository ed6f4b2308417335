using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Points at a building in the builder's menu.</summary>
public sealed class BrkTutorialHighlightBuilderRecipe : SimpleAction
{
    public SharedBool enable = new();
    public SharedString builderTabId = new();
    public SharedString recipeId = new();
    public SharedString localizationId = new();

    protected override void Apply() =>
        Context.TutorialUi.HighlightBuilderRecipe(enable.Value, builderTabId.Text(), recipeId.Text(), localizationId.Value);
}

/// <summary>Points at a tab of the builder's menu.</summary>
public sealed class BrkTutorialHighlightBuilderTab : SimpleAction
{
    public SharedBool enable = new();
    public SharedString builderTabId = new();
    public SharedString localizationId = new();

    protected override void Apply() => Context.TutorialUi.HighlightBuilderTab(enable.Value, builderTabId.Text(), localizationId.Value);
}

/// <summary>Leaves the builder as its button does.</summary>
public sealed class BrkTutorialBuilderTabClose : SimpleAction
{
    protected override void Apply() => Context.BuilderUi.OnCloseClick();
}

/// <summary>Scrolls a tab of the builder's menu to a building.</summary>
public sealed class BrkTutorialFocusBuilderRecipe : SimpleAction
{
    public SharedInt tabIndex = new();
    public SharedString recipeId = new();

    protected override void Apply() => Context.BuilderUi.FocusItem(tabIndex.Value, recipeId.Text());
}

/// <summary>Moves the draft to the cell of a position.</summary>
public sealed class BrkTutorialSetBuilderDraftPosition : SimpleAction
{
    public SharedVector3 position = new();

    protected override void Apply() =>
        Context.BattleController.BuilderController.TutorialMoveDraft(Context.Location.Description.GetBuilderGridPosition(position.Value));
}

/// <summary>Turns the builder's camera to the cell of a position.</summary>
public sealed class BrkTutorialSetBuilderFollowPosition : SimpleAction
{
    public SharedVector3 position = new();

    protected override void Apply() =>
        Context.BattleController.BuilderController.SetFollowPosition(Context.Location.Description.AlignPositionToBuilderGrid(position.Value));
}
