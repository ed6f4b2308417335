namespace Murvel.Client.Art.People;

/// <summary>What a face shows; the names are those that conversations use.</summary>
public enum Expression
{
    Neutral,
    Positive,
    Negative,
}
