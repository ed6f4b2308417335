using Murvel.Client.Home;
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Shared.Factories;

namespace Murvel.Client.Places;

/// <summary>Shows what a building still needs to be finished.</summary>
[TypeKey<UseBehaviorBase>("collection", "nexus")]
public class UseCollectionBehavior(BattleController battle) : UseStructureBehaviorBase(battle)
{
    protected override void Open(IBuildingUseTarget target)
    {
        var collection = target.Building.Collection;
        if (collection?.Description.Recipe is { } recipe && Player.BattlepassLevel < recipe.RequiredMinBpLevel)
        {
            target.ShowNotice(LevelHint(target.Building, recipe));
            return;
        }

        if (collection is { IsCompleted: true, Description.View: { PostFinalizeDialogText.Length: > 0 } view })
        {
            ShowMessage(view.PostFinalizeDialogHeader, view.PostFinalizeDialogText);
            return;
        }

        // A charge has all that it needs.
        if (target is BuildingController site && collection is { IsCompleted: false, Description.View.FuseTime: > 0 and var seconds })
        {
            site.LightFuse(seconds);
            return;
        }

        Manager.DialogsManager.ShowFullscreenDialog(target.Building switch
        {
            NexusBuildingModel => new NexusTreeDialogContext(target.Building, Location),
            RewardBuildingCollectionBuildingModel => new RewardBuildingCollectionDialogContext(target.Building, Location),
            _ => new CollectionDialogContext(target.Building, Location),
        });
    }

    private string LevelHint(BuildingModel building, RecipeDescription recipe) => building.Description.SubType switch
    {
        "mur_building_idle_wood" => "ui_hud_hint_collection_required_player_level_wood".ToLocalized(recipe.RequiredMinBpLevel),
        "mur_building_idle_stone" => "ui_hud_hint_collection_required_player_level_stone".ToLocalized(recipe.RequiredMinBpLevel),
        _ when World.References.Technologies.TechnologyByRecipeId.TryGetValue(recipe.Id, out var taught) =>
            "ui_hud_hint_taught_on_page".ToLocalized(taught.GetLocalizedName(World), recipe.RequiredMinBpLevel),
        _ => "ui_hud_hint_collection_required_player_level".ToLocalized(recipe.RequiredMinBpLevel),
    };
}
