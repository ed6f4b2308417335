namespace Murvel.Shared.Formulas;

public static class PetRatingFormulas
{
    public static int CalculateScore(RatingValues values) => (int)(values.HpFluct + values.StrengthFluct);

    /// <summary>The highest rating that a score reaches; the last of the table when it reaches none.</summary>
    public static RatingScore FindRatingScore(RatingInfo info, int score)
    {
        RatingScore? best = null;
        foreach (var rating in info.Ratings)
        {
            if (rating.Score >= 0 && rating.Score <= score && rating.Score >= (best?.Score ?? 0))
                best = rating;
        }

        return best ?? info.Ratings[^1];
    }

    /// <summary>How far a pet's health and strength are off the average of its kind.</summary>
    public readonly record struct RatingValues(float HpFluct, float StrengthFluct);

    public sealed record RatingScore(int Score, string RatingId);

    public sealed record RatingInfo(List<RatingScore> Ratings);
}
