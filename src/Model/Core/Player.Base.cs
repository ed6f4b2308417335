/*
 * Holds four get-only models that the constructor fills; AddPlayingTime also feeds elapsed seconds
 * to Afk.Simulation.
 */
using Murvel.Model.Company;
using Murvel.Model.Home;

namespace Murvel.Model.Core;

public sealed partial class Player
{
    public RecipesModel Recipes { get; }

    public TechnologiesModel TechnologiesModel { get; }

    public DovecoteModel DovecoteModel { get; }

    public AfkModel Afk { get; }
}
