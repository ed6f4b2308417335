using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>By day, now and then, something flies up when somebody walks in.</summary>
public sealed class EffectTrigger : IsolatedPropsLogic
{
    [Authored] private TriggerEventManager _triggerEventManager;
    [Authored] private FxSpawner _fxSpawner;

    /// <summary>Seconds from one contact to the next that counts.</summary>
    [Authored] private float _lockTime;

    /// <summary>The chance that a contact has an effect.</summary>
    [Authored] private float _weight = 1;

    /// <summary>The chance that it is there at all during a visit.</summary>
    [Authored] private float _awakeWeight = 1;

    private double _readyTime;

    protected override void OnInit(GameManager manager, BattleController battle)
    {
        if (manager.QualityManager.CurrentQualityType == QualityType.Low || Stage.Random.Range(0f, 1f) > _awakeWeight)
        {
            Owner.SetActive(false);
            return;
        }

        _triggerEventManager.Init(this);
        Listen(_triggerEventManager, nameof(_triggerEventManager.OnContactsChanged), OnContactsChanged);
    }

    protected override void OnDispose()
    {
        EndListening();
        _triggerEventManager.Dispose();
    }

    private void OnContactsChanged(TriggerEventManager trigger, TriggerEntity entity, bool entered, bool destruction)
    {
        if (!entered || Stage.Time.Now < _readyTime)
            return;

        _readyTime = Stage.Time.Now + _lockTime;
        if (Stage.Random.Range(0f, 1f) <= _weight && GameManager?.Player?.DayNightTime is { CurrentState: not DayNightState.Night })
            _fxSpawner.Spawn();
    }
}
