using System.Numerics;

namespace Framework;

/// <summary>
/// Converts positions between the world and the screen. If <see cref="RegisterAsService"/> is set, the component is registered as a service
/// under its own class.
/// </summary>
public abstract class APositionTranslator : Component, IPositionTranslator
{
    bool _isCreated;

    public bool RegisterAsService
    {
        get;
        set
        {
            field = value;
            if (_isCreated) UpdateRegistration();
        }
    }

    public abstract Vector3 WorldToViewport(Vector3 point);
    public abstract Vector3 ViewportToWorld(Vector3 point);
    public abstract Vector3 WorldToScreen(Vector3 point);
    public abstract Vector3 ScreenToWorld(Vector3 point);

    protected override void OnCreated()
    {
        _isCreated = true;
        UpdateRegistration();
    }

    protected override void OnDestroyed() => AGame.UnregisterService(GetType(), this);

    void UpdateRegistration()
    {
        if (!RegisterAsService) AGame.UnregisterService(GetType(), this);
        else if (!AGame.IsServiceRegisteredWith(GetType(), this)) AGame.RegisterService(GetType(), this);
    }
}
