using System.Numerics;
using static Framework.TransformAction;

namespace Framework;

/// <summary>Turns, sizes and moves an object, each in its own time or all together.</summary>
public sealed class TransformAnimatorUltimate : UpdateInEditorCore, IResetTimers
{
    Vector3? _lookedRoundAt;

    public TransformAnimatorUltimate() => GlobalTimeSettings = new();

    /// <summary>None for the animator's own object. Once it is destroyed, the animator rests.</summary>
    public SceneObject? Target { get; set; }
    public TimeControler GlobalTimeSettings { get; set { Follow(field, value, CallOfAll); field = value; } }
    public RotationSettings? Rotation { get; set { Follow(field?.TimeSettings, value?.TimeSettings, CallOfRotation); field = value; } }
    public ScaleSettings? Scale { get; set { Follow(field?.TimeSettings, value?.TimeSettings, CallOfScale); field = value; } }
    public PositionSettings? Position { get; set { Follow(field?.TimeSettings, value?.TimeSettings, CallOfPosition); field = value; } }

    /// <summary>Those of the same moment are called from the last to the first.</summary>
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

    /// <summary>Lets the size begin anew, if it has a time of its own.</summary>
    public void ResetScaleTime() => Scale?.TimeSettings?.Reset();

    /// <summary>Begins anew with what it moves in the middle of its parent, upright and in its own size.</summary>
    public void SetToDefault()
    {
        if (Moved == null) return;
        (Moved.LocalPosition, Moved.LocalRotation, Moved.LocalScale) = (Vector3.Zero, Quaternion.Identity, Vector3.One);
        ResetTimers();
    }

    public void Play()
    {
        TimeOf(Rotation)?.Play();
        TimeOf(Position)?.Play();
        TimeOf(Scale)?.Play();
        Call(Events.OnPlay);
    }

    /// <summary>Everything comes to its end.</summary>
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

        // One with a time of its own rests while that does.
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
        _lookedRoundAt ??= before;
        var position = settings.Shape(t);
        Moved.LocalPosition = settings.MoveMode switch
        {
            PositionSettings.MoveModes.Both => new(position, 0),
            PositionSettings.MoveModes.X => new(position.X, before.Y, 0),
            PositionSettings.MoveModes.Y => new(before.X, position.Y, 0),
            PositionSettings.MoveModes.Off => before,
        };
        if (settings.RotationSetting is { } look) LookAhead(look, _lookedRoundAt.Value, Moved.LocalPosition);
    }

    void LookAhead(PositionSettings.RotationByDirectioan settings, Vector3 from, Vector3 to)
    {
        if (new Vector2(to.X - from.X, to.Y - from.Y).Length() < settings.MinimalDistance) return;
        Moved.Rotation = MathHelper.RotationFromVectors(from, to);
        float side = settings.InverseFlip ? from.X - to.X : to.X - from.X;
        if (settings.FlipScaleY) Moved.LocalScale = Moved.LocalScale with { Y = MathF.CopySign(Moved.LocalScale.Y, side) };
        _lookedRoundAt = to;
    }

    static void Follow(TimeControler? before, TimeControler? now, Action<TimeControler.ActionTypes> call)
    {
        if (before is not null) before.Action -= call;
        if (now is not null) now.Action += call;
    }

    void CallOfAll(TimeControler.ActionTypes type) => Call(type);
    void CallOfRotation(TimeControler.ActionTypes type) => Call(type, Targets.Rotation);
    void CallOfScale(TimeControler.ActionTypes type) => Call(type, Targets.Scale);
    void CallOfPosition(TimeControler.ActionTypes type) => Call(type, Targets.Position);

    void Call(TimeControler.ActionTypes type, Targets? by = null)
    {
        if (type == TimeControler.ActionTypes.FirstTimeDelayStart) Call(Events.StartDelayFirstTime, by);
        else if (type == TimeControler.ActionTypes.ProgressStart) Call(Events.Start, by);
        else if (type == TimeControler.ActionTypes.ProgressCompleted) Call(Events.End, by);
    }

    /// <param name="by">Whose own time it is. None for the common one.</param>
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
