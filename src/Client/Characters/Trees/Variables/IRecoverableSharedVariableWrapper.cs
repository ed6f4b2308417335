namespace Murvel.Client.Characters;

/// <summary>The value of a variable that holds something of the game. It is emptied before its tree serves the next user.</summary>
public interface IRecoverableSharedVariableWrapper
{
    void RecoverDefaults();
}
