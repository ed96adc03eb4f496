/// <summary>Nothing is downloaded for a template: it shows only if its archive is on the device already.</summary>
public enum EVENT_POPUP_TYPE { DOWNLOAD = 0, TEMPLATE = 1 }
