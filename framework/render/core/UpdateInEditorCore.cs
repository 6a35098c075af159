namespace Framework;

/// <summary>A component that is updated by <see cref="FastUpdate"/> while it is enabled.</summary>
public abstract class UpdateInEditorCore : Component
{
    public enum UpdateExecutionOrder { OnBeforeUpdate, OnUpdate, OnAfterUpdate }

    protected virtual bool RegisterOnBeforeUpdate => false;
    protected virtual bool RegisterOnUpdate => true;
    protected virtual bool RegisterOnAfterUpdate => false;

    /// <summary>The phase in which <see cref="OnUpdate"/> is called.</summary>
    protected virtual UpdateExecutionOrder OnUpdateExecutionOrder => UpdateExecutionOrder.OnUpdate;

    protected virtual void OnBeforeUpdate() { }
    protected virtual void OnUpdate() { }
    protected virtual void OnAfterUpdate() { }

    protected virtual double GetTime() => Run.Clock.Now;
    protected virtual float GetDeltaTime() => Run.Clock.Delta;

    /// <summary>
    /// Registers the update methods with <see cref="FastUpdate"/>: for example <see cref="OnUpdate"/>, if <see cref="RegisterOnUpdate"/> is
    /// true.
    /// </summary>
    protected override void OnEnabled()
    {
        Unregister();
        if (RegisterOnBeforeUpdate) FastUpdate.AddOnBeforeUpdate(OnBeforeUpdate);
        if (RegisterOnUpdate)
        {
            if (OnUpdateExecutionOrder == UpdateExecutionOrder.OnBeforeUpdate) FastUpdate.AddOnBeforeUpdate(OnUpdate);
            else if (OnUpdateExecutionOrder == UpdateExecutionOrder.OnUpdate) FastUpdate.AddOnUpdate(OnUpdate);
            else FastUpdate.AddOnAfterUpdate(OnUpdate);
        }
        if (RegisterOnAfterUpdate) FastUpdate.AddOnAfterUpdate(OnAfterUpdate);
    }

    protected override void OnDisabled() => Unregister();

    void Unregister()
    {
        FastUpdate.RemoveOnBeforeUpdate(OnBeforeUpdate);
        FastUpdate.RemoveOnAfterUpdate(OnAfterUpdate);
        FastUpdate.RemoveOnUpdate(OnUpdate);
        FastUpdate.RemoveOnBeforeUpdate(OnUpdate);
        FastUpdate.RemoveOnAfterUpdate(OnUpdate);
    }
}
