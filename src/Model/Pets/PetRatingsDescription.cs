/*
 * Reads the grades from a node and finds the one for a pet by turning its health and strength
 * fluctuations into a score, which the shared formulas match to a grade id.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Shared.Formulas;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Pets;

/// <summary>Grades pets by the sum of their health and strength fluctuations.</summary>
public sealed class PetRatingsDescription
{
    public PetRatingsDescription(RawNode node)
    {
        foreach (string id in node.Keys)
            Ratings.Add(id, new PetRatingDescription(id, node.GetNode(id)));
        RatingsList = [.. Ratings.Values];
        // Carries the ids along with the scores, so that the formulas need no model types and
        // their answer can be looked up in Ratings.
        SharedRatingInfo = new(RatingsList.ConvertAll(rating => new PetRatingFormulas.RatingScore(rating.Score, rating.Id)));
    }

    public Descriptions<PetRatingDescription> Ratings { get; } = new() { CollectionName = "pet_ratings" };
    public List<PetRatingDescription> RatingsList { get; }
    public PetRatingFormulas.RatingInfo SharedRatingInfo { get; }

    public int GetRatingScore(PetModel pet) => GetRatingScore(pet.CharacterModel.Stats.Health, pet.CharacterModel.Stats.Strength);

    public PetRatingDescription GetRating(PetModel pet) => GetRating(GetRatingScore(pet));

    public PetRatingDescription GetRating(BaseStatsModel stats) => GetRating(GetRatingScore(stats.Health, stats.Strength));

    /// <summary>
    /// The formulas give back an id that came from Ratings itself, so the lookup uses the same
    /// keys.
    /// </summary>
    public PetRatingDescription GetRating(int score) => Ratings[PetRatingFormulas.FindRatingScore(SharedRatingInfo, score).RatingId];

    private static int GetRatingScore(HealthStatModel health, HardPointStatModel strength) =>
        PetRatingFormulas.CalculateScore(new(health.HpFluct, strength.Fluct));
}
