using System.Collections;
using Murvel.Client.Places;
using Murvel.Platform.Routines;

namespace Murvel.Client.Company;

/// <summary>Base of the rules of a clan base that look at it once a second.</summary>
public abstract class RepeatingRule : BattleBehaviour
{
    private readonly Routine _routine;

    protected RepeatingRule(BattleController battle) : base(battle) => _routine = battle.Run(Repeat());

    public override void Dispose()
    {
        _routine.Stop();
        base.Dispose();
    }

    protected abstract void Check();

    /// <summary>A second has passed since the last look.</summary>
    protected virtual void OnSecond()
    {
    }

    private IEnumerator Repeat()
    {
        // The rule is still being built.
        yield return null;
        while (true)
        {
            Check();
            yield return Wait.Seconds(1);
            OnSecond();
        }
    }
}
