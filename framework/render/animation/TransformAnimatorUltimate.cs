using System.Numerics;
using static Framework.TransformAction;

namespace Framework;

/// <summary>Turns, sizes and moves an object, each in its own time or all together.</summary>
public sealed class TransformAnimatorUltimate : UpdateInEditorCore, IResetTimers
{
    SceneObject _target = null!;
    Vector3? _lookedRoundAt;

    /// <summary>None for the animator's own object.</summary>
    public SceneObject? Target { get; set; }
    public TimeControler GlobalTimeSettings { get; set; } = new();
    public RotationSettings? Rotation { get; set; }
    public ScaleSettings? Scale { get; set; }
    public PositionSettings? Position { get; set; }

    /// <summary>Those of the same moment are called from the last to the first.</summary>
    public List<TransformAction> Actions { get; } = [];

    protected override void OnCreated()
    {
        _target = Target.OrNone() ?? Object;
        GlobalTimeSettings.Action += type => Call(type);
        Listen(Targets.Position);
        Listen(Targets.Rotation);
        Listen(Targets.Scale);

        void Listen(Targets target)
        {
            if (SettingsOf(target)?.TimeSettings is { } own) own.Action += type => Call(type, target);
        }
    }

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
        (_target.LocalPosition, _target.LocalRotation, _target.LocalScale) = (Vector3.Zero, Quaternion.Identity, Vector3.One);
        OnEnabled();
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
        var rotation = Angles.ToRotation(new(0, 0, float.Lerp(settings.AngleRange.X, settings.AngleRange.Y, t)));
        if (settings.UseLocalSpace) _target.LocalRotation = rotation;
        else _target.Rotation = rotation;
    }

    void Grow(ScaleSettings settings, float t)
    {
        var scale = _target.LocalScale;
        if (settings.ScaleRangeX is { } x) scale.X = scale.Z = float.Lerp(x.X, x.Y, t);
        if (settings.ScaleRangeY is { } y) scale.Y = scale.Z = float.Lerp(y.X, y.Y, t);
        _target.LocalScale = scale;
    }

    void Move(PositionSettings settings, float t)
    {
        var before = _target.LocalPosition;
        _lookedRoundAt ??= before;
        var place = settings.Shape(t);
        _target.LocalPosition = settings.MoveMode switch
        {
            PositionSettings.MoveModes.Both => new(place, 0),
            PositionSettings.MoveModes.X => new(place.X, before.Y, 0),
            PositionSettings.MoveModes.Y => new(before.X, place.Y, 0),
            PositionSettings.MoveModes.Off => before,
        };
        if (settings.RotationSetting is { } look) LookAhead(look, _lookedRoundAt.Value, _target.LocalPosition);
    }

    void LookAhead(PositionSettings.RotationByDirectioan settings, Vector3 from, Vector3 to)
    {
        if (new Vector2(to.X - from.X, to.Y - from.Y).Length() < settings.MinimalDistance) return;
        _target.Rotation = MathHelper.RotationFromVectors(from, to);
        float side = settings.InverseFlip ? from.X - to.X : to.X - from.X;
        if (settings.FlipScaleY) _target.LocalScale = _target.LocalScale with { Y = MathF.CopySign(_target.LocalScale.Y, side) };
        _lookedRoundAt = to;
    }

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
