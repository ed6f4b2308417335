namespace Murvel.Model.Core;

/// <summary>The port to the switches of developers, and to the little that models ask of the running client.</summary>
public abstract class DebugProvider
{
    public virtual bool LogGlobalMap => false;

    public virtual bool LogShopV2 => false;

    public virtual bool LogContextOffers => false;

    public virtual bool LogQuestPools => false;

    public virtual bool TestEmptyLocation => false;

    public virtual bool TestCheapCrafting => false;

    public virtual bool TestFreeCrafting => false;

    public virtual bool TestDataSharing => false;

    public virtual bool TestSignificantEventProcessing => false;

    public virtual bool TestInfinityHp => false;

    public virtual bool GameSceneManagerIsLoading => false;

    public virtual void DeferredCall(float seconds, Action? callback) => callback?.Invoke();
}

public sealed class DummyDebugProvider : DebugProvider;
