using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>The tips of the loading screen.</summary>
public sealed class LoadingTipsDescription(string id, List<RawNode> nodes) : Description(id)
{
    public IReadOnlyList<LoadingTipDescription> Tips { get; } = nodes.ConvertAll(node => new LoadingTipDescription(node));

    /// <summary>A random tip that suits the moment, else one that suits any; null if there is neither.</summary>
    /// <param name="insideLocation">The screen is for entering the player's current map location.</param>
    public LoadingTipDescription? Choice(bool insideLocation, World world)
    {
        return Draw(tip => tip.CheckEnvironment(insideLocation, world)) ?? Draw(tip => tip.ChoiceGlobally);

        LoadingTipDescription? Draw(Func<LoadingTipDescription, bool> suits) => Tips.Where(suits).MaxBy(_ => world.Randoms.EngineValue());
    }
}
