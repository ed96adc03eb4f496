namespace Lobbyhop.Host.Device;

/// <param name="AdditionalData">What the sender has attached, if anything.</param>
public sealed record PushMessage(string Body, IReadOnlyDictionary<string, object>? AdditionalData = null);
