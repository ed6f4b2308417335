namespace Murvel.Server.Company;

/// <summary>Knows what the characters answer.</summary>
public interface IAnswerer
{
    /// <summary>None if it doesn't know or doesn't work at the moment; that costs the player no question.</summary>
    Task<Answer?> AnswerAsync(Question question);
}
