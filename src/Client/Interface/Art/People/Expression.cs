namespace Murvel.Client.Interface;

/// <summary>What a face shows; the names are those that conversations use.</summary>
public enum Expression
{
    Neutral,
    Positive,
    Negative,
}
