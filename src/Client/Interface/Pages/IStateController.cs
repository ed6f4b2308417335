namespace Murvel.Client.Interface;

/// <summary>What a page sees of the machine that shows it.</summary>
public interface IStateController<in TState>
{
    void ChangeState(TState state);

    bool IsStateActive(TState state);
}
