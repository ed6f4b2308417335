namespace Murvel.Model.Story;

/// <summary>An objective that sends the player to someone or something; the client marks it.</summary>
public interface IUseTargetObjective
{
    /// <summary>For a character, its avatar id.</summary>
    string UseTargetId { get; }
}
