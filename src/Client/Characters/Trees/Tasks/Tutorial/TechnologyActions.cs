using Murvel.Client.Home;
using Murvel.Client.Story;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Does something in the window of the technologies, if that is open.</summary>
public abstract class TechnologyWindowAction : SimpleAction
{
    protected sealed override void Apply()
    {
        if (Context.GameManager.DialogsManager.GetFullscreenDialog() is TechnologyDialog window)
            Apply(window);
    }

    protected abstract void Apply(TechnologyDialog window);
}

/// <summary>Points at the technology of a recipe.</summary>
public sealed class BrkTutorialHighlightTechnology : TechnologyWindowAction
{
    public SharedBool enable = new();
    public SharedString localizationId = new();
    public TextPosition textPosition;
    public SharedString recipeId = new();

    protected override void Apply(TechnologyDialog window) =>
        window.SetTutorialHighlightRecipe(enable.Value ? recipeId.Value : null, localizationId.Value, textPosition);
}

/// <summary>Selects the technology of a recipe.</summary>
public sealed class BrkTutorialSelectTechnology : TechnologyWindowAction
{
    public SharedString recipeId = new();

    protected override void Apply(TechnologyDialog window) => window.SetCurrentRecipeId(recipeId.Text());
}

/// <summary>Scrolls back to the first technology.</summary>
public sealed class BrkResetScrollForTechnology : TechnologyWindowAction
{
    protected override void Apply(TechnologyDialog window) => window.ResetScroll();
}
