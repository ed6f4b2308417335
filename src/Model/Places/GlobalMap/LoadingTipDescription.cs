using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>One tip of the loading screen.</summary>
public sealed class LoadingTipDescription(RawNode node)
{
    public string Caption { get; } = node.GetTerm("caption");

    public string Text { get; } = node.GetTerm("text");

    public string Image { get; } = node.GetAddress("image");

    /// <summary>It may be shown when no tip suits.</summary>
    public bool ChoiceGlobally { get; } = node.GetBool("choice_globally");

    /// <summary>Of the story; 0 for no bound.</summary>
    public int LevelMin { get; } = node.GetInt("level_min");

    /// <inheritdoc cref="LevelMin"/>
    public int LevelMax { get; } = node.GetInt("level_max");

    /// <summary>While entering a location, only the tips of its map location suit.</summary>
    public string EnterLocationId { get; } = node.GetId<GlobalMapLocationDescription>("enter_location_id");

    public bool OnlyEnter { get; } = node.GetBool("only_enter");

    public bool CheckEnvironment(bool insideLocation, World world)
    {
        var level = world.Player.BattlepassLevel;
        return (LevelMin < 1 || level >= LevelMin)
            && (LevelMax < 1 || level <= LevelMax)
            && (insideLocation ? world.GlobalMapMovement.GlobalMapLocationDescription.Id == EnterLocationId : !OnlyEnter);
    }
}
