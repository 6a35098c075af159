namespace Framework;

public static class SequencerExtensionMethods
{
    extension(ISequenceContainer container)
    {
        public void Append(IEnumerable<ASequenceAction> actions, string? track = null)
        {
            foreach (var action in actions) container.Append(action, track);
        }

        /// <summary>Adds actions at the beginning of a queue, in their given order.</summary>
        public void Prepend(IEnumerable<ASequenceAction> actions, string? track = null, bool afterPlayingAction = true)
        {
            foreach (var action in actions.Reverse()) container.Prepend(action, track, afterPlayingAction);
        }

        public void Append(Action callback, float delay = 0, string? track = null) =>
            container.Append(new CallbackSequenceAction(callback) { Delay = delay }, track);

        public void Prepend(Action callback, float delay = 0, bool afterPlayingAction = true, string? track = null) =>
            container.Prepend(new CallbackSequenceAction(callback) { Delay = delay }, track, afterPlayingAction);

        /// <summary>Whether the parallel queue (track) with this name contains any action.</summary>
        public bool ContainsTrackSequence(string name) => container.GetTrackSequence(name) != null;
    }
}
