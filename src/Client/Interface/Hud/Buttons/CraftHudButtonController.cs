using Murvel.Model.Core;
using Murvel.Model.Home;

namespace Murvel.Client.Interface;

/// <summary>Opens crafting; its badge counts the recipes that are new.</summary>
public sealed class CraftHudButtonController : HudButtonController
{
    protected override void Subscribe() => Listen(Player.Recipes, nameof(RecipesModel.OnChange), UpdateState);

    protected override void UpdateState() => SetCount(Player.Recipes.CountChanged());

    protected override DialogContext CreateDialogContext() => new CraftDialogContext();
}
