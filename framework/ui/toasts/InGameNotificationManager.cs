using System.Collections;

namespace Framework;

[OnComponents]
public interface IInGameNotificationManager
{
    void ShowNotification(InGameNotification notification);

    /// <summary>Starts to display notifications that are triggered on the event bus.</summary>
    void RegisterListeners(EventAggregator eventAggregator);
    void UnRegisterListeners(EventAggregator eventAggregator);
}

/// <summary>Displays a few notifications below each other. When one has ended, those below it move up and the next one appears.</summary>
public sealed class InGameNotificationManager : AServiceManager<IInGameNotificationManager>, IInGameNotificationManager
{
    /// <summary>Moves notifications up when one above them has ended. Runs as long as any notification is displayed.</summary>
    sealed class IngameNotificationStacker(InGameNotificationManager manager) : ARoutineSequenceAction
    {
        protected override IEnumerator RoutineMethod()
        {
            while (manager._activeNotifications.Count > 0)
            {
                manager.MoveUp();
                yield return null;
            }
        }
    }

    readonly List<AInGameNotificationController> _activeNotifications = [];
    readonly Stack<AInGameNotificationController> _inactiveNotifications = [];
    readonly Queue<InGameNotification> _waitingList = [];
    readonly IngameNotificationStacker _stacker;
    ISequencer? _sequencer;

    public InGameNotificationManager() => (_stacker, DestroyProtectionType) = (new(this), DestroyProtectionType.None);

    /// <summary>The template of a notification, which must be anchored at the upper edge of its parent.</summary>
    public required Template<AInGameNotificationController> NotificationTemplate { get; init; }
    public required SceneObject ParentTransform { get; init; }
    public int MaxActiveNotifications { get; init; } = 3;
    public float Spacing { get; init; } = 10;

    /// <summary>The distance by which notifications move up in each update, in canvas units.</summary>
    public float Speed { get; init; } = 6;

    ISequencer Sequencer => _sequencer ?? AGame.Service<ISequencer>()!;

    /// <summary>Sets the sequencer to use instead of the game's own.</summary>
    public void Initialize(ISequencer sequencer) => _sequencer = sequencer;

    public void RegisterListeners(EventAggregator eventAggregator) => eventAggregator.Register<InGameNotification>(ShowNotification);

    public void UnRegisterListeners(EventAggregator eventAggregator) => eventAggregator.Unregister<InGameNotification>(ShowNotification);

    public void ShowNotification(InGameNotification notification)
    {
        _waitingList.Enqueue(notification);
        ProcessWaitingList();
    }

    void ProcessWaitingList()
    {
        if (_activeNotifications.Count >= MaxActiveNotifications || !_waitingList.TryDequeue(out var notification)) return;
        if (!_inactiveNotifications.TryPop(out var controller))
        {
            controller = NotificationTemplate.Copy(ParentTransform);
            controller.OnComplete.AddListener(OnNotificationComplete);
        }
        controller.Object.Active = true;
        controller.Object.AnchoredPosition = new(0, _activeNotifications is [.., var last] ? Below(last) : 0, 0);
        _activeNotifications.Add(controller);
        controller.Apply(notification);
        controller.StartAnimation(Sequencer);
        if (!_stacker.IsActive) _stacker.Reset();
        Sequencer.AddSingleImmediate(_stacker);
    }

    void OnNotificationComplete(AInGameNotificationController controller)
    {
        controller.Object.Active = false;
        _activeNotifications.Remove(controller);
        _inactiveNotifications.Push(controller);
        ProcessWaitingList();
    }

    void MoveUp()
    {
        float target = 0;
        foreach (var controller in _activeNotifications)
        {
            var position = controller.Object.AnchoredPosition;
            controller.Object.AnchoredPosition = position with { Y = Math.Min(position.Y + Speed, target) };
            target = Below(controller);
        }
    }

    float Below(AInGameNotificationController controller) =>
        controller.Object.AnchoredPosition.Y - controller.Object.SizeDelta.Y - Spacing;
}
