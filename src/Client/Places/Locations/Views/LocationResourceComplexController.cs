/*
 * Turns the amount left into a count of spent parts, taken from the front of the list: a change
 * fades those out, while Init and new settings put every part straight into the state that fits
 * the amount.
 */
using Murvel.Client.Core;
using Murvel.Model.Places;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>A resource object that shows what is left of it by the number of its parts.</summary>
public sealed class LocationResourceComplexController : LocationResourceController
{
    /// <summary>Seconds.</summary>
    [Authored] private float _partFadeTime = 2;

    /// <summary>In the order in which they go.</summary>
    [Authored] private ResourcePart[] _resourceParts = [];

    private int SpentParts
    {
        get
        {
            var whole = Math.Max(1, ResourceModel.Description.InitialAmount);
            // With 5 parts and 7 left of 10, 3 * 5 / 10 rounds down to 1 spent part. An amount
            // above the initial one clamps to 0 spent.
            return Math.Clamp(whole - ResourceModel.Amount, 0, whole) * _resourceParts.Length / whole;
        }
    }

    public override void Init(GameManager manager, BattleController battleController, ResourceObjectModel resourceModel)
    {
        base.Init(manager, battleController, resourceModel);
        foreach (var part in _resourceParts)
            part.SaveInitial();
        OnApplyNewSettings();
    }

    protected override void OnAmountChanged(int oldAmount, int newAmount)
    {
        base.OnAmountChanged(oldAmount, newAmount);
        foreach (var part in _resourceParts.AsSpan(0, SpentParts))
        {
            // Parts that went earlier lie in the span too and mustn't fade twice.
            if (part.Activated)
                Run(part.Remove(_partFadeTime));
        }
    }

    protected override void OnApplyNewSettings()
    {
        for (var i = 0; i < _resourceParts.Length; i++)
            _resourceParts[i].ResetToInitial(present: i >= SpentParts);
    }
}
