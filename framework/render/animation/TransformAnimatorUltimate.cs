using System.Numerics;
using static Framework.TransformAction;

namespace Framework;

/// <summary>Rotates, scales and moves an object. Each of these movements has a timing of its own or uses the common one.</summary>
public sealed class TransformAnimatorUltimate : UpdateInEditorCore, IResetTimers
{
    Vector3? _lastTurnPosition;

    public TransformAnimatorUltimate() => GlobalTimeSettings = new();

    /// <summary>The object to animate; null for the animator's own object. The animation stops when the target is destroyed.</summary>
    public SceneObject? Target { get; set; }
    public TimeControler GlobalTimeSettings { get; set { ReplaceListener(field, value, OnGlobalTime); field = value; } }
    public RotationSettings? Rotation { get; set { ReplaceListener(field?.TimeSettings, value?.TimeSettings, OnRotationTime); field = value; } }
    public ScaleSettings? Scale { get; set { ReplaceListener(field?.TimeSettings, value?.TimeSettings, OnScaleTime); field = value; } }
    public PositionSettings? Position { get; set { ReplaceListener(field?.TimeSettings, value?.TimeSettings, OnPositionTime); field = value; } }

    /// <summary>
    /// The actions to call during the animation. If several belong to the same moment, the last one in the list is called first.
    /// </summary>
    public List<TransformAction> Actions { get; } = [];

    SceneObject Moved => ReferenceEquals(Target, null) ? Object : Target;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        GlobalTimeSettings.Play();
        Rotation?.TimeSettings?.Play();
        Scale?.TimeSettings?.Play();
        Position?.TimeSettings?.Play();
        Call(Events.Enable);
        if (GlobalTimeSettings.PlayMode == TimeControler.PlayModes.OnPlay) Stop();
        else OnUpdate();
    }

    public void ResetTimers()
    {
        if (IsActiveAndEnabled) OnEnabled();
    }

    /// <summary>Restarts the animation of the scale if that has a timing of its own.</summary>
    public void ResetScaleTime() => Scale?.TimeSettings?.Reset();

    /// <summary>
    /// Sets the position and rotation of the animated object to 0 and its scale to 1, and starts the animation again if its play mode
    /// allows that.
    /// </summary>
    public void SetToDefault()
    {
        if (Moved == null) return;
        Moved.LocalPosition = Vector3.Zero;
        Moved.LocalRotation = Quaternion.Identity;
        Moved.LocalScale = Vector3.One;
        ResetTimers();
    }

    public void Play()
    {
        TimeOf(Rotation)?.Play();
        TimeOf(Position)?.Play();
        TimeOf(Scale)?.Play();
        Call(Events.OnPlay);
    }

    /// <summary>Cancels the animation of the rotation, position and scale, including all repetitions.</summary>
    public void Stop()
    {
        TimeOf(Rotation)?.Stop();
        TimeOf(Position)?.Stop();
        TimeOf(Scale)?.Stop();
    }

    protected override void OnUpdate()
    {
        if (Moved == null) return;
        float seconds = GetDeltaTime(), common = GlobalTimeSettings.Update(seconds);
        if (Rotation is { } rotation && ProgressOf(rotation) is { } turned) Turn(rotation, turned);
        if (Scale is { } scale && ProgressOf(scale) is { } grown) Grow(scale, grown);
        if (Position is { } position && ProgressOf(position) is { } gone) Move(position, gone);

        // Returns the progress of the animation with these settings. If the animation has a timing of its own, returns null during its
        // delays and after its end, so that the object stays as it is.
        float? ProgressOf(TransformSettings settings)
        {
            if (settings.TimeSettings is not { } own) return common;
            float value = own.Update(seconds);
            return own.IsLoopingProgressing ? value : null;
        }
    }

    void Turn(RotationSettings settings, float t)
    {
        var rotation = Angles.ToRotation(new(0, 0, float.Lerp(settings.AngleRange.X, settings.AngleRange.Y, t) + settings.AngleShift));
        if (settings.UseLocalSpace) Moved.LocalRotation = rotation;
        else Moved.Rotation = rotation;
    }

    void Grow(ScaleSettings settings, float t)
    {
        var scale = Moved.LocalScale;
        Vector2? both = settings is { ScaleRangeX: null, ScaleRangeY: null } ? settings.ScaleRange : null;
        if ((settings.ScaleRangeX ?? both) is { } x) scale.X = scale.Z = float.Lerp(x.X, x.Y, t);
        if ((settings.ScaleRangeY ?? both) is { } y) scale.Y = scale.Z = float.Lerp(y.X, y.Y, t);
        Moved.LocalScale = scale;
    }

    void Move(PositionSettings settings, float t)
    {
        var before = Moved.LocalPosition;
        _lastTurnPosition ??= before;
        var position = settings.Shape(t);
        Moved.LocalPosition = settings.MoveMode switch
        {
            PositionSettings.MoveModes.Both => new(position, 0),
            PositionSettings.MoveModes.X => new(position.X, before.Y, 0),
            PositionSettings.MoveModes.Y => new(before.X, position.Y, 0),
            PositionSettings.MoveModes.Off => before,
        };
        if (settings.RotationSetting is { } rotationSetting) TurnIntoDirection(rotationSetting, _lastTurnPosition.Value, Moved.LocalPosition);
    }

    void TurnIntoDirection(PositionSettings.RotationByDirectioan settings, Vector3 from, Vector3 to)
    {
        if (new Vector2(to.X - from.X, to.Y - from.Y).Length() < settings.MinimalDistance) return;
        Moved.Rotation = MathHelper.RotationFromVectors(from, to);
        float side = settings.InverseFlip ? from.X - to.X : to.X - from.X;
        if (settings.FlipScaleY) Moved.LocalScale = Moved.LocalScale with { Y = MathF.CopySign(Moved.LocalScale.Y, side) };
        _lastTurnPosition = to;
    }

    static void ReplaceListener(TimeControler? before, TimeControler? now, Action<TimeControler.ActionTypes> call)
    {
        if (before is not null) before.Action -= call;
        if (now is not null) now.Action += call;
    }

    void OnGlobalTime(TimeControler.ActionTypes type) => Call(type);
    void OnRotationTime(TimeControler.ActionTypes type) => Call(type, Targets.Rotation);
    void OnScaleTime(TimeControler.ActionTypes type) => Call(type, Targets.Scale);
    void OnPositionTime(TimeControler.ActionTypes type) => Call(type, Targets.Position);

    void Call(TimeControler.ActionTypes type, Targets? by = null)
    {
        if (type == TimeControler.ActionTypes.FirstTimeDelayStart) Call(Events.StartDelayFirstTime, by);
        else if (type == TimeControler.ActionTypes.ProgressStart) Call(Events.Start, by);
        else if (type == TimeControler.ActionTypes.ProgressCompleted) Call(Events.End, by);
    }

    /// <param name="by">The animation whose actions are called: that of the position, rotation or scale. Null to call the actions of all
    /// three.</param>
    void Call(Events happened, Targets? by = null)
    {
        for (int i = Actions.Count - 1; i >= 0; i--)
        {
            var (moment, target, process) = Actions[i];
            if (moment == happened && (by ?? target) == target && SettingsOf(target) is not null) process();
        }
    }

    TimeControler? TimeOf(TransformSettings? settings) => settings is null ? null : settings.TimeSettings ?? GlobalTimeSettings;

    TransformSettings? SettingsOf(Targets target) => target switch
    {
        Targets.Position => Position,
        Targets.Rotation => Rotation,
        Targets.Scale => Scale,
    };
}
