using System.Numerics;
using Murvel.Client.Home;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>The builder's menu shows this tab; for an empty id, the player isn't building.</summary>
public sealed class BrkTutorialIsBuilderTabSelected : BrkConditional
{
    public SharedString builderTabId = new();

    protected override bool Holds() => builderTabId.IsEmpty()
        ? !Context.BattleController.BuilderController.BuilderMode
        : Context.BattleController.BuilderController.BuilderMode && Context.BuilderUi.IsTabActive(builderTabId.Text());
}

/// <summary>The draft is of this building.</summary>
public sealed class BrkTutorialIsBuilderRecipeSelected : BrkConditional
{
    public SharedString builderRecipeId = new();

    protected override bool Holds() => (Context.BattleController.BuilderController.GetCurrentBuildingId() ?? "") == builderRecipeId.Text();
}

/// <summary>The draft could be built where it is, or at a position.</summary>
public sealed class BrkTutorialIsBuilderCanFinishBuilding : BrkConditional
{
    public SharedBool checkCoords = new();
    public SharedVector3 position = new();

    protected override bool Holds() => Context.BattleController.BuilderController is { BuilderMode: true } builder
        && builder.CanFinishBuilding(checkCoords.Value ? Context.Location.Description.GetBuilderGridPosition(position.Value) : null);
}

/// <summary>Something of the builder's stands in the cell of a position.</summary>
public abstract class BuilderPositionCondition : BrkConditional
{
    public SharedVector3 position = new();

    protected sealed override bool Holds() => Vector3.Distance(
        Context.Location.Description.AlignPositionToBuilderGrid(position.Value), PositionIn(Context.BattleController.BuilderController)) < 0.5f;

    protected abstract Vector3 PositionIn(BuilderController builder);
}

/// <summary>The draft is there.</summary>
public sealed class BrkTutorialIsBuilderDraftPosition : BuilderPositionCondition
{
    protected override Vector3 PositionIn(BuilderController builder) => builder.GetDraftPosition();
}

/// <summary>The selected building is there.</summary>
public sealed class BrkTutorialIsBuilderSelectedStructurePosition : BuilderPositionCondition
{
    protected override Vector3 PositionIn(BuilderController builder) => builder.GetSelectedStructurePosition();
}
