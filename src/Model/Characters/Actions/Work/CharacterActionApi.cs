using Murvel.Model.Core;

namespace Murvel.Model.Characters;

/// <summary>
/// A character's ties to the buildings that it works or eats at. They outlive single actions, and are also driven without any:
/// by the simulation of time away, and for pets that work out of sight.
/// </summary>
public sealed class CharacterActionApi(CharacterModel character, World world)
{
    public EatActionApi EatActionApi { get; } = new(character);
    public ManualConstructionActionApi ManualConstructionActionApi { get; } = new(character, world);
    public ManualCraftActionApi ManualCraftActionApi { get; } = new(character, world);

    /// <summary>Leaves every building.</summary>
    public void Clear()
    {
        EatActionApi.Finish();
        ManualConstructionActionApi.Finish();
        ManualCraftActionApi.Finish();
    }
}
